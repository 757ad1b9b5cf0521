namespace Velmora.Data;

/// <summary>
/// Which choices of abilities a run has won and made. A change of heroes tells the server this part of the run alone.
/// </summary>
public class RunChoices
{
    /// <summary>The choices for new levels, and for angels whom the hero has left without a gift.</summary>
    public ChoiceCount levelChoices = new(), angelChoices = new();

    /// <summary>How many offers of abilities the player has answered, whatever they were for. It only grows.</summary>
    public int choicesMade;

    /// <summary>Takes over which choices another copy of the run has won and made, where it knows more.</summary>
    public void KeepChoicesOf(RunChoices other)
    {
        levelChoices.CatchUpWith(other.levelChoices);
        angelChoices.CatchUpWith(other.angelChoices);
        choicesMade = Math.Max(choicesMade, other.choicesMade);
    }
}
