import { Component } from '../component';
import { insidePolygon, type Point } from '../geometry';

/** Limits the node's touch area to a polygon in its own space. */
export class PolygonArea extends Component {
  override bound: readonly string[] = ['points'];
  private _points: readonly Point[] = [];

  get points(): readonly Point[] {
    return this._points;
  }
  set points(points: readonly Point[]) {
    this._points = points;
    this.node.hitArea = (at) => insidePolygon(points, at);
  }
}
