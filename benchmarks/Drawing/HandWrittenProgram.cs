/*
 * Wraps a ShaderProgram and remembers the place of each uniform. Each Set goes through Place,
 * which asks the program for a name the first time only and answers from the dictionary after
 * that.
 */
namespace Velmora.Benchmarks;

/// <summary>A shader program whose uniforms are set by name.</summary>
sealed class HandWrittenProgram(string vertex, string fragment, params string[] words)
{
    readonly ShaderProgram program = new("yardstick", vertex, fragment, words);
    readonly Dictionary<string, int> places = [];

    /// <summary>
    /// The assignment also yields the place, so a new name is stored and returned in one step.
    /// </summary>
    int Place(string name) => places.TryGetValue(name, out int place) ? place : places[name] = program.Find(name);

    public void Set(string name, int value) => program.Set(Place(name), value);
    public void Set(string name, float value) => program.Set(Place(name), value);
    public void Set(string name, Vector3 value) => program.Set(Place(name), value);
    public void Set(string name, ReadOnlySpan<Vector4> values) => program.Set(Place(name), values);
    public void Set(string name, in Matrix4x4 value) => program.Set(Place(name), value);
}
