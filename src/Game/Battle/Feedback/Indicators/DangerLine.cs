namespace Velmora.Battle;

/// <summary>The way of a shot or a charge.</summary>
/// <param name="Length">How far the danger's middle gets if no wall is in its way.</param>
/// <param name="Walls">What it bounces off, and how near it gets.</param>
/// <param name="EndsAtWall">A wall stops it once its bounces are used up.</param>
public readonly record struct DangerLine(
    Ray Way, float Length, float Width, WallProbe Walls, int Bounces, bool EndsAtWall);
