using TolleUtil;
using Velmora.Net;

namespace Brindle.CheatSystem;

/// <summary>The registry of commands. A line reads like "Velmora_AddItem itemid 10001 amount 50".</summary>
public static class Main
{
    // The game's commands need its tables and services, which the next scene may not have.
    static readonly PerRun<List<BaseCheat>> registered = new(() => []);
    public static List<BaseCheat> cheats => registered.Value;

    /// <summary>Adds the commands whose class is not registered yet.</summary>
    public static void Register(params BaseCheat[] commands)
    {
        foreach (var command in commands)
            if (!cheats.Exists(known => known.GetType() == command.GetType())) cheats.Add(command);
    }

    /// <summary>Finds a command by the first word: a class name in any letter case, or else an alias.</summary>
    public static BaseCheat? FindCheatByCommand(string command)
    {
        string word = command.Split(' ')[0];
        if (word == "") return null;
        return cheats.Find(cheat => cheat.GetType().Name.Equals(word, StringComparison.OrdinalIgnoreCase))
            ?? cheats.Find(cheat => cheat.GetCommands().Contains(word));
    }

    /// <exception cref="FormatException">There is no such command, or an argument can't be read.</exception>
    /// <exception cref="CheatValueException">The command refuses a value.</exception>
    public static BaseCheat ParseCommand(string commandArgs)
    {
        string[] words = commandArgs.Trim().Split(' ');
        var cheat = FindCheatByCommand(words[0]) ?? throw new FormatException(NotFound(words[0]));
        ArgToProperty.Parse(cheat, 1, words);
        return cheat;
    }

    /// <inheritdoc cref="ParseCommand"/>
    /// <exception cref="InvalidOperationException">It is for the server, but nobody has signed in.</exception>
    public static void DoCommand(string commandArgs)
    {
        var cheat = ParseCommand(commandArgs);
        if (!cheat.RunOnServer()) cheat.Run();
        else if (ClientSession.Instance.IsReadyForStart) cheat.Send();
        else throw new InvalidOperationException($"{cheat.GetType().Name} needs a player who has signed in");
    }

    internal static string NotFound(string word) => "cheat not found " + word;
}
