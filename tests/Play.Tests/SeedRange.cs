namespace Velmora.Play.Tests;

/// <summary>
/// The seeds of a random test: a handful, or as many as an environment variable asks for, as in "1-200".
/// </summary>
static class SeedRange
{
    public static TheoryData<int> From(string variable, string usual)
    {
        int[] range = [.. (Environment.GetEnvironmentVariable(variable) ?? usual).Split('-').Select(int.Parse)];
        return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
    }
}
