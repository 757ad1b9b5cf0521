namespace Velmora.Engine;

/// <summary>Tells components once when something begins to touch their volume; staying and leaving are not told.</summary>
public sealed class TriggerReports : EnginePart
{
    protected internal override void FindContacts() => Contacts.FindAll();
    protected internal override void ReportContacts() => Contacts.ReportAll();
}
