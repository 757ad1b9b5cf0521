namespace Velmora.Benchmarks;

/// <summary>The range in which a figure should lie.</summary>
readonly record struct Mark(double Least, double Most)
{
    /// <summary>No range: for figures that only explain others.</summary>
    public static readonly Mark None = default;

    /// <summary>Makes the figure, with the number of runs behind it and whether it lies in the range.</summary>
    public Figure Judge(string name, double value, string unit, int runs)
    {
        string range = Least == 0 ? $"at most {Most}" : $"{Least} to {Most}";
        string verdict = this == None ? "" : $"; {range}: {(value >= Least && value <= Most ? "holds" : "MISSED")}";
        return new(name, Math.Round(value, 1), $"{unit} ({runs} runs{verdict})");
    }
}
