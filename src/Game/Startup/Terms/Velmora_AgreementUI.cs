using Velmora.Account;
using Velmora.Data;
using Velmora.Net;

namespace Velmora.Startup;

/// <summary>A panel of terms to tick. Without the mandatory ones the player can only quit.</summary>
public sealed class Velmora_AgreementUI : Component
{
    [ContentKind]
    public sealed class AgreementUIData
    {
        [Authored] public DB_AccountAgree.AgreementType agreementType;

        /// <summary>The text of the term.</summary>
        [Authored] public Text textTerm = null!;

        /// <summary>The box in which the player agrees, and the words beside it.</summary>
        [Authored] public Toggle toggle = null!;
        [Authored] public Text toggleText = null!;

        /// <summary>The player may go on without agreeing.</summary>
        [Authored] public bool AllowDisagree;

        internal int Answer => toggle.Value ? 1 : AllowDisagree ? 0 : -1;
    }

    [Authored] public List<AgreementUIData> listAgreementData = [];

    /// <summary>The buttons that go on. Both do the same; the second may be missing.</summary>
    [Authored] public Button btnAgree = null!;
    [Authored] public Button? btnAgree2;

    /// <summary>The button that ends the game.</summary>
    [Authored] public Button btnDisagree = null!;

    static AccountAgreementData Answers => GameDataManager.Instance.data.account.agreeData;

    /// <summary>Whether the account has answered every term, and agreed to the mandatory ones.</summary>
    public bool IsComplete => listAgreementData.TrueForAll(IsAnswered);

    static bool IsAnswered(AgreementUIData term) => Answers.Find(term.agreementType) is { AgreeValue: not -1 };

    protected override void OnCreated()
    {
        foreach (var term in listAgreementData)
        {
            term.textTerm.SetKey(TextKey(term.agreementType));
            term.toggle.Changed.Listen(OnToggle);
        }
        btnAgree.Click.Listen(OnAgree);
        btnAgree2?.Click.Listen(OnAgree);
        btnDisagree.Click.Listen(ZURAdmin.QuitApp);
        OnToggle(false);
    }

    /// <summary>
    /// The key of a term's text. There is one more for the built-in server, which keeps everything on this machine.
    /// </summary>
    static string TextKey(DB_AccountAgree.AgreementType term) =>
        term == DB_AccountAgree.AgreementType.PrivacyAgreeTerms && !BuiltInServer.IsInUse
            ? "Privacy_Remote"
            : $"{term}_약관내용";

    void OnToggle(bool isOn)
    {
        foreach (var term in listAgreementData)
            term.toggleText.SetKey(term.agreementType + (term.toggle.Value ? "_TRUE" : "_FALSE"));
        bool isAllowed = listAgreementData.TrueForAll(term => term.Answer != -1);
        btnAgree.Interactable = isAllowed;
        if (btnAgree2) btnAgree2.Interactable = isAllowed;
        btnDisagree.Interactable = !isAllowed;
    }

    /// <summary>Notes the answers. The login flow hides the panel, and sends them after the last one.</summary>
    void OnAgree()
    {
        foreach (var term in listAgreementData) Answers.Merge(term.agreementType, term.Answer);
    }
}
