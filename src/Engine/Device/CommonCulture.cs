using System.Globalization;

namespace Velmora.Engine;

/// <summary>One way to write numbers and dates for everybody, whatever the system is set to: 1,234.5 and 50%.</summary>
public static class CommonCulture
{
    static readonly CultureInfo culture = Make();

    /// <summary>Uses the common form on this thread and on all that start later.</summary>
    public static void Use()
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = culture;
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = culture;
    }

    static CultureInfo Make()
    {
        var common = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        common.NumberFormat.PercentPositivePattern = 1;
        common.NumberFormat.PercentNegativePattern = 1;
        return CultureInfo.ReadOnly(common);
    }
}
