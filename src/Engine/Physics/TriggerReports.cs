namespace Velmora.Engine;

/// <summary>Tells components when something enters their volume; staying and leaving are not told.</summary>
public sealed class TriggerReports : EnginePart
{
    protected internal override void FindContacts() => Contacts.FindAll();
    protected internal override void ReportContacts() => Contacts.ReportAll();
}
