using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>
/// A form for the account service. While the service is asked, the form's buttons rest and the one that was pressed
/// says so. Closing the form drops the question.
/// </summary>
public abstract class EmailForm : UIPopup
{
    [Authored] public InputField email = null!, password = null!;
    [Authored] public Button btnClose = null!, btnRegister = null!;

    protected bool bInProcess { get; private set; }

    /// <summary>The button that asks the service, and the key of its text.</summary>
    protected abstract (Button Button, string Text) Main { get; }

    protected override void OnStarted()
    {
        btnRegister.Click.Listen(OnClickRegister);
        btnClose.Click.Listen(Close);
    }

    protected abstract void OnClickRegister();

    protected void SetInProcess(bool on)
    {
        bInProcess = on;
        btnRegister.Interactable = Main.Button.Interactable = !on;
        Main.Button.Object.GetBelow<Text>()?.SetKey(on ? "Email_Wait" : Main.Text);
    }

    public override void Close()
    {
        if (bInProcess) PlatformLoginEmail.Instance.DropCall();
        base.Close();
    }
}
