using System.Reflection;
using TolleUtil;

namespace Brindle.CheatSystem;

/// <summary>What both consoles are made of: the choice of a command, a row for each argument, and the button.</summary>
public sealed class CheatForm : Component
{
    /// <summary>The field for the command, which can be typed or chosen.</summary>
    [Authored] public InputField input = null!;
    [Authored] public DropDown dropDown = null!;

    [Authored] public SceneObject paramRoot = null!;

    /// <summary>The templates for an argument's row: a label with a text field, and a label with a drop-down.</summary>
    [Authored] public SceneObject paramTemplate = null!, paramTemplateDropDown = null!;

    [Authored] public Button submit = null!;
    [Authored] public Text error = null!;

    /// <summary>The widget of each row, named after its argument.</summary>
    readonly List<Widget> inputFields = [];

    BaseCheat? currentCheat;

    /// <summary>Offers the commands that are registered by now, and selects the first.</summary>
    public void Begin()
    {
        input.Ended.Listen(OnInputSubmit);
        dropDown.Changed.Listen(OnDropDown);
        submit.Click.Listen(OnSubmit);
        dropDown.SetOptions(Main.cheats.Select(cheat => cheat.GetType().Name));
        if (Main.cheats.Count > 0) OnInputSubmit(dropDown.Options[0]);
    }

    // ---- choosing a command ----

    public void OnDropDown(int index)
    {
        input.Text = Main.cheats[index].GetType().Name;
        OnInputSubmit(input.Text);
    }

    public void OnInputSubmit(string text)
    {
        // A click from the name into a row also ends the editing. Without a new name, that row has to stay.
        if (text == "") return;
        var cheat = Main.FindCheatByCommand(text);
        error.Content = cheat is null ? Main.NotFound(text.Split(' ')[0]) : "";
        if (cheat == currentCheat) return;
        currentCheat = cheat;
        if (cheat is null)
        {
            ClearInputFields();
            return;
        }
        MakeInputFields(cheat);
        dropDown.Index = Main.cheats.IndexOf(cheat);
    }

    void ClearInputFields()
    {
        foreach (var row in paramRoot) row.Destroy();
        inputFields.Clear();
    }

    void MakeInputFields(BaseCheat command)
    {
        ClearInputFields();
        foreach (var property in ArgToProperty.GetEditerbalePropertyList(command)) AddRow(command, property);
    }

    void AddRow(BaseCheat command, PropertyInfo property)
    {
        var type = property.PropertyType;
        var row = (type.IsEnum ? paramTemplateDropDown : paramTemplate).Copy(paramRoot);
        row.Active = true;
        row.GetBelow<Text>()!.Content = property.Name;

        var widget = row.GetBelow<Widget>()!;
        widget.Name = property.Name;
        inputFields.Add(widget);
        if (widget is DropDown choice) choice.SetOptions(MembersInOrder(type));
        if (widget is InputField field) field.Text = $"{property.GetValue(command)}";
    }

    /// <summary>The members in their order; <see cref="Enum.GetNames(Type)"/> would sort them by value.</summary>
    static IEnumerable<string> MembersInOrder(Type type) =>
        type.GetFields(BindingFlags.Public | BindingFlags.Static).OrderBy(m => m.MetadataToken).Select(m => m.Name);

    // ---- running it ----

    public void OnSubmit()
    {
        if (currentCheat is null) return;
        error.Content = "";
        var pairs =
            from widget in inputFields
            let value = ValueOf(widget)
            where value != ""
            select $"{widget.Name} {value}";
        try { Main.DoCommand(string.Join(' ', pairs.Prepend(currentCheat.GetType().Name))); }
        catch (Exception e) when (e is CheatValueException or FormatException or InvalidOperationException)
        {
            error.Content = e.Message;
        }
    }

    static string ValueOf(Widget widget) =>
        widget is DropDown choice ? choice.Options[choice.Index] : ((InputField)widget).Text.Trim();
}
