namespace Velmora.Ui;

/// <summary>Gives a widget a name by which guides find it, wherever it is moved.</summary>
public sealed class ZBeginnerGuideCustomKey : Component
{
    [Authored] public string keyPath = "";

    /// <summary>The name of the scene in which the key counts.</summary>
    [Authored] public string keyScene = "";

    static readonly HashSet<string> ms_listPath = [];
    bool IsRegister;

    protected override void OnEnabled()
    {
        if (IsRegister || keyPath == "" || keyScene == "") return;
        var key = $"{keyScene} : {keyPath}";
        IsRegister = ms_listPath.Add(key);
        if (!IsRegister) Debug.LogError($"CustomKey가 같은 Object 존재. ObjectName : {Name}, Path : {key}", this);
    }

    protected override void OnDestroyed()
    {
        if (IsRegister) ms_listPath.Remove($"{keyScene} : {keyPath}");
    }
}
