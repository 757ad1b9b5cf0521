/*
 * Builds a folder of small NuGet packages and asks LicenceFile.For for the licence text of the
 * assemblies shipped from them. A complete set yields the text, a package without usable terms an
 * InvalidDataException; the test puts the result or the message into one string and looks for the
 * expected line there.
 */
using Velmora.Licences;

namespace Velmora.DevTools.Tests;

public sealed class LicenceTests : IDisposable
{
    readonly string packages = Directory.CreateTempSubdirectory("velmora-").FullName;

    public void Dispose() => Directory.Delete(packages, recursive: true);

    /// <summary>Adds a package with one file, and returns that.</summary>
    string Add(string name, string licence, string folder, string text = "")
    {
        var package = Directory.CreateDirectory(Path.Combine(packages, name));
        // An empty licence leaves an empty element, which the Replace takes out, so the package
        // then declares none.
        File.WriteAllText(Path.Combine(package.FullName, name + ".nuspec"), $"""
            <package xmlns="http://schemas.example/nuspec">
              <metadata>
                <id>{name}</id><version>1.2</version><authors>Ann and Bob</authors>
                <license type="expression">{licence}</license>
              </metadata>
            </package>
            """.Replace("""<license type="expression"></license>""", ""));
        if (text != "") File.WriteAllText(Path.Combine(package.FullName, "LICENSE.txt"), text);
        return Path.Combine(package.CreateSubdirectory(folder).FullName, "it.dll");
    }

    /// <summary>
    /// Good has no licence file of its own. For MIT the terms come from the file of Runtime,
    /// although they are broken over lines there; neither package brings those of Zlib, so that row
    /// fails.
    /// </summary>
    [Theory]
    [InlineData("MIT", "lib/net10.0", "Good 1.2 (MIT): Ann and Bob")]
    [InlineData("Zlib", "lib/net10.0", "Good 1.2 is shipped, but no package brings the text of its licence, Zlib")]
    [InlineData("", "lib/net10.0", "Good 1.2 is shipped, but brings no licence")]
    [InlineData("MIT", "runtimes/linux-x64/native", "Good 1.2 is shipped with native libraries")]
    public void No_package_is_shipped_without_its_licence(string licence, string folder, string told)
    {
        const string Terms = "Permission is hereby granted, free\nof charge, … OR OTHER DEALINGS IN THE\nSOFTWARE.";
        string[] shipped =
        [
            Path.Combine(packages, "ours.dll"),
            Add("Runtime", "", "lib", "Copyright Cleo\n\n" + Terms),
            Add("Good", licence, folder),
        ];
        string text;
        try { text = LicenceFile.For(shipped, typeface: ""); }
        catch (InvalidDataException e) { text = e.Message; }
        Assert.Contains(told, text);
    }
}
