/*
 * Edits the director's FightPlan in place, so a choice counts from the next fight on; the scheme
 * alone goes to RangeControls, which rebinds the hero at once. The first Open fills the drop-downs
 * and adds their listeners. ListFoes and ListAbilities build rows of CountRow, which write
 * straight into the plan's dictionaries.
 */
using Velmora.Data;

namespace Velmora.Practice;

/// <summary>The lists from which a developer chooses the next fight. Esc opens and closes them.</summary>
public sealed class RangeMenu : Component
{
    /// <summary>
    /// CountRow holds the count between 0 and this: a step of 5 from 198 gives 200. At 0 the foe's
    /// entry leaves the plan.
    /// </summary>
    const int MostOfOneFoe = 200;

    [Authored] public RangeDirector director = null!;
    [Authored] public RangeControls controls = null!;

    /// <summary>The object with the lists. The fight rests while it is shown.</summary>
    [Authored] public SceneObject window = null!;

    [Authored] public DropDown hero = null!, pet = null!, stage = null!, scheme = null!;
    [Authored] public Toggle elites = null!;
    [Authored] public InputField seed = null!;
    [Authored] public RowList foes = null!, abilities = null!;

    FightPlan Plan => director.Plan;

    /// <summary>Fills the lists at the first opening, since that loads every hero and pet.</summary>
    void FillLists()
    {
        // The slice drops the enum's first letter, so eIronveil is listed as "Ironveil".
        Offer(hero, RangeContent.Heroes(), Plan.Hero, type => $"{type}"[1..], ChooseHero);
        Offer<PetInfo?>(pet, [null, .. RangeContent.Pets()], Plan.Pet, NameOf, chosen => Plan.Pet = chosen);
        var stages = director.range.stages.ConvertAll(map => map.Name);
        Offer(stage, stages, Plan.Stage, name => name, name => Plan.Stage = name);
        var schemes = Enum.GetValues<ControlScheme>().ToList();
        Offer(scheme, schemes, controls.Scheme, one => $"{one}", one => controls.Scheme = one);
        elites.Changed.Listen(isOn => Plan.Elites = isOn);
        seed.Text = $"{Plan.Seed}";
        // Text that is no whole number, an empty field included, gives seed 0.
        seed.Changed.Listen(text => Plan.Seed = int.TryParse(text, out int number) ? number : 0);
    }

    protected override void OnFrame()
    {
        if (!Input.IsPressed(Key.Escape)) return;
        // One press does one thing: an open drop-down closes first, and the window stays until the
        // next press.
        if (DropDown.Opened is { } list) list.Close();
        else if (window.Active) Close();
        else Open();
    }

    [Bindable]
    public void Open()
    {
        window.Active = true;
        // Filled options mark that FillLists has run. A second run would add its listeners again.
        if (hero.Options.Count == 0) FillLists();
    }

    [Bindable]
    public void Close()
    {
        window.Active = false;
        Velmora_Options.data.ApplyOnSettingClose(-1);
    }

    [Bindable]
    public void FightAgain()
    {
        Close();
        director.Fight();
    }

    [Bindable]
    public void ListFoes()
    {
        var names = RangeContent.Foes();
        foes.SetRows(names.Count, (row, i) => row.Get<CountRow>()!.Show(names[i], Plan.Foes, names[i], MostOfOneFoe));
    }

    [Bindable]
    public void ListAbilities()
    {
        var rows = RangeContent.Abilities(Plan.Hero);
        abilities.SetRows(rows.Count, (row, i) => Show(row.Get<CountRow>()!, rows[i]));

        void Show(CountRow row, AbilityInfo ability) =>
            row.Show(Path.GetFileName(ability.AssetPath), Plan.Abilities, ability.ID, ability.maxLevel);
    }

    /// <summary>Changes the hero. He keeps those abilities that he can have.</summary>
    void ChooseHero(EHeroType type)
    {
        Plan.Hero = type;
        var possible = RangeContent.Abilities(type).Select(row => row.ID);
        // Abilities of the common owners are possible for each hero and stay; those of the former
        // hero alone go. ToList ends the walk over the keys before Remove changes the dictionary.
        foreach (long id in Plan.Abilities.Keys.Except(possible).ToList()) Plan.Abilities.Remove(id);
    }

    static string NameOf(PetInfo? pet) => pet is null ? "none" : RangeContent.NameOf(pet);

    static void Offer<T>(DropDown list, List<T> choices, T chosen, Func<T, string> name, Action<T> choose)
    {
        list.SetOptions(choices.Select(name));
        // Set before the listener is added, so that showing the present choice does not call
        // choose. A choice that is not in the list gives -1.
        list.Index = choices.IndexOf(chosen);
        list.Changed.Listen(index => choose(choices[index]));
    }
}
