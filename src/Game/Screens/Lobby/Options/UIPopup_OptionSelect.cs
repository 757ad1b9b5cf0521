using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Lets the player choose between the settings and the account window.</summary>
public sealed class UIPopup_OptionSelect : UIPopup
{
    [Bindable]
    public void OnClickOption()
    {
        Close();
        UISystem.Instance.Show("UIPopup_Option");
    }

    [Bindable]
    public void OnClickAccount()
    {
        Close();
        UISystem.Instance.Show("UIPopup_AccountLink");
    }
}
