using System.Numerics;
using System.Text.Json;

namespace Velmora.Engine;

/// <summary>
/// A stage's layout file, as the modelling kit writes it: the ground texture, the pieces and the lighting.
/// </summary>
public sealed class StageLayout : DataAsset, IMedium<StageLayout>
{
    /// <summary>The path of the ground's picture.</summary>
    public required string Ground { get; init; }

    /// <summary>The size of the whole ground. What can be walked on lies in its middle.</summary>
    public required Vector2 Size { get; init; }
    public required Vector2 PlaySize { get; init; }

    public required IReadOnlyList<StagePiece> Pieces { get; init; }
    public required StageAir Air { get; init; }

    static IReadOnlyList<string> IMedium<StageLayout>.Extensions { get; } = ["json"];
    static StageLayout IMedium<StageLayout>.Read(MediaFile file) => Decode(file.Bytes, file.Path);

    /// <param name="name">The name of the layout for messages.</param>
    public static StageLayout Decode(byte[] file, string name)
    {
        try
        {
            // The text is read by hand: the serializer's reflection
            // would take longer than reading all layouts of a world.
            using var text = JsonDocument.Parse(file);
            var all = text.RootElement;
            var light = all.GetProperty("light");
            var haze = all.GetProperty("haze");
            return new()
            {
                Name = name,
                Ground = all.GetProperty("ground").GetString()!,
                Size = new(Number(all, "width"), Number(all, "depth")),
                PlaySize = new(Numbers(all, "play")),
                Pieces = [.. all.GetProperty("pieces").EnumerateArray().Select(Piece)],
                Air = new(
                    Colour(light, "sun"), Colour(light, "shade"), Colour(haze, "colour"),
                    Number(haze, "top"), haze.TryGetProperty("mist", out var mist) ? Mist(mist) : default),
            };
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{name}: {e.Message}", e);
        }
    }

    static StagePiece Piece(JsonElement one) => new(
        one.GetProperty("piece").GetString()!,
        Number(one, "x"), Number(one, "z"), Number(one, "yaw"), Number(one, "size"),
        one.TryGetProperty("solid", out var solid) ? solid.GetString() : null,
        one.TryGetProperty("box", out _) ? Numbers(one, "box") : null);

    static MistBanks Mist(JsonElement mist) =>
        new() { strength = Number(mist, "strength"), side = Number(mist, "side"), end = Number(mist, "end") };

    static float Number(JsonElement of, string name) => of.GetProperty(name).GetSingle();
    static float[] Numbers(JsonElement of, string name) =>
        [.. of.GetProperty(name).EnumerateArray().Select(n => n.GetSingle())];

    static Colour Colour(JsonElement of, string name) =>
        of.GetProperty(name).GetString() is var hex && Engine.Colour.TryParse("#" + hex, out var colour)
            ? colour
            : throw new JsonException($"\"{hex}\" is no colour; write it as FF8800");
}

/// <summary>Light and air of a stage's world, see <see cref="Atmosphere"/>.</summary>
public readonly record struct StageAir(Colour Sun, Colour Shade, Colour Haze, float Veil, MistBanks Mist);

/// <summary>One thing of a stage.</summary>
/// <param name="piece">The name of the piece's part in the model of the world.</param>
/// <param name="solid">The layer of the piece's obstacle; none for what can be walked through.</param>
/// <param name="box">The obstacle before turning: the x and z of its middle, its width and its depth.</param>
public sealed record StagePiece(
    string piece, float x, float z, float yaw, float size, string? solid = null, float[]? box = null)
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
