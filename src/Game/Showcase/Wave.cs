namespace Velmora.Showcase;

/// <summary>Who comes together.</summary>
[ContentKind]
public sealed class Wave
{
    [Authored] public List<Foe> foes = [];

    /// <summary>Of a boss who comes alone: a key of the string tables. He is announced, and his health stands at the top of the picture.</summary>
    [Authored] public string boss = "";

    /// <summary>Path of the music that begins with them; none lets the old one go on.</summary>
    [Authored] public string music = "";
}
