namespace Velmora.Battle;

/// <summary>The way of a shot or a charge.</summary>
/// <param name="Length">How far the middle of the shot or dash gets if no wall is in the way.</param>
/// <param name="Walls">What the danger bounces off, and how near it gets to that.</param>
/// <param name="EndsAtWall">A wall stops the danger once its bounces are used up.</param>
public readonly record struct DangerLine(
    Ray Way, float Length, float Width, WallProbe Walls, int Bounces, bool EndsAtWall);
