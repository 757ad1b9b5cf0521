using System.Numerics;
using System.Text.Json;

namespace Velmora.Engine;

/// <summary>A plan of a stage as the modelling kit writes it: the painted ground, what stands where, and the light of its world.</summary>
public sealed class StageLayout : DataAsset, IMedium<StageLayout>
{
    /// <summary>Path of the painted picture.</summary>
    public required string Ground { get; init; }

    /// <summary>The whole ground; what can be walked on lies in its middle.</summary>
    public required Vector2 Size { get; init; }
    public required Vector2 PlaySize { get; init; }

    public required IReadOnlyList<StagePiece> Pieces { get; init; }
    public required StageAir Air { get; init; }

    static IReadOnlyList<string> IMedium<StageLayout>.Extensions { get; } = ["json"];
    static StageLayout IMedium<StageLayout>.Read(MediaFile file) => Decode(file.Bytes, file.Path);

    /// <param name="name">For messages.</param>
    public static StageLayout Decode(byte[] file, string name)
    {
        try
        {
            var text = JsonSerializer.Deserialize<StageText>(file)!;
            return new()
            {
                Name = name, Ground = text.ground, Size = new(text.width, text.depth), PlaySize = new(text.play[0], text.play[1]),
                Pieces = text.pieces, Air = new(Colour(text.light.sun), Colour(text.light.shade), Colour(text.haze.colour), text.haze.top, text.haze.mist),
            };
        }
        catch (JsonException e) { throw new InvalidDataException($"{name}: {e.Message}", e); }
    }

    static Colour Colour(string hex) => Engine.Colour.TryParse("#" + hex, out var colour) ? colour : throw new JsonException($"\"{hex}\" is no colour; write it as FF8800");

    // As the file spells it.
    sealed record StageText(string ground, float width, float depth, float[] play, LightText light, HazeText haze, StagePiece[] pieces);
    sealed record LightText(string sun, string shade);
    sealed record HazeText(string colour, float top, float mist = 0);
}

/// <summary>Light and air of a stage's world, see <see cref="Atmosphere"/>.</summary>
public readonly record struct StageAir(Colour Sun, Colour Shade, Colour Haze, float Veil, float Mist);

/// <summary>One thing of a stage.</summary>
/// <param name="piece">Its part in the model of the world's pieces.</param>
/// <param name="solid">Layer of its obstacle; none for what can be walked through.</param>
/// <param name="box">The obstacle before turning: middle x and z, width, depth.</param>
public sealed record StagePiece(string piece, float x, float z, float yaw, float size, string? solid = null, float[]? box = null)
{
    public Matrix4x4 ToWorld
    {
        get
        {
            var turned = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(yaw * Angles.ToRadians);
            turned.Translation = new(x, 0, z);
            return turned;
        }
    }
}
