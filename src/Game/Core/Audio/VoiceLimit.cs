using System.IO.Enumeration;

namespace Velmora.Core;

/// <summary>Lets only so many sounds play at once. When they run out, the more important ones are kept.</summary>
[ContentKind]
public sealed class VoiceLimit
{
    /// <summary>The mixer groups that share the limit.</summary>
    [Authored] public List<string> groups = [];

    /// <summary>The most sounds of these groups that play at once.</summary>
    [Authored] public int most = 12;

    /// <summary>
    /// The sounds by importance, the most important first. Each entry lists the
    /// names of its sounds, with spaces between them and * for any letters. The
    /// first entry that fits a sound counts; "*" alone takes all that fit no other.
    /// </summary>
    [Authored] public List<string> ranks = [];

    /// <summary>How many of the first "ranks" warn the player: no burst limit holds their sounds back.</summary>
    [Authored] public int urgentRanks;

    readonly List<(Held<AudioInstance> Copy, int Rank)> playing = new(capacity: 32);
    readonly Dictionary<string, int> rankOfName = [];

    public bool IsUrgent(AudioInstance template) => Limits(template) && RankOf(template) < urgentRanks;

    /// <summary>Stops the oldest of the least important sounds if need be. False when all are more important.</summary>
    public bool MakeRoom(AudioInstance template)
    {
        playing.RemoveAll(static voice => voice.Copy.OrNone() is null);
        if (!Limits(template) || playing.Count < most) return true;

        int least = 0;
        for (int i = 1; i < playing.Count; i++)
            if (playing[i].Rank > playing[least].Rank) least = i;
        if (playing[least].Rank < RankOf(template)) return false;
        playing[least].Copy.OrNone().Recycle();
        return true;
    }

    public void Add(AudioInstance template, AudioInstance copy)
    {
        if (Limits(template)) playing.Add((copy.Hold(), RankOf(template)));
    }

    bool Limits(AudioInstance template) => groups.Contains(template.audioGroup);

    internal int RankOf(AudioInstance sound) =>
        rankOfName.TryGetValue(sound.Name, out int rank) ? rank : rankOfName[sound.Name] = FindRank(sound.Name);

    int FindRank(string name)
    {
        bool Fits(string pattern) => pattern != "*" && FileSystemName.MatchesSimpleExpression(pattern, name);
        int named = ranks.FindIndex(rank => rank.Split(' ').Any(Fits));
        return named >= 0 ? named : ranks.IndexOf("*");
    }
}
