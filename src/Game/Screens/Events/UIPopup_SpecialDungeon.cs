using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The special dungeons' cards as a popup. Its <see cref="SpecialDungeonList"/> fills it.</summary>
public sealed class UIPopup_SpecialDungeon : UIPopup;
