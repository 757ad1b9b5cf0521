/*
 * Checks that Device.Region takes the country out of the locale named by LC_ALL, past encodings,
 * modifiers and scripts, and is empty where none is given.
 */
namespace Velmora.Engine.Tests;

public class RegionTests
{
    [Theory]
    [InlineData("ko_KR.UTF-8", "KR")]
    [InlineData("de_AT@euro", "AT")]
    [InlineData("zh-Hant-TW", "TW")]
    [InlineData("en", "")]
    [InlineData("C.UTF-8", "")]
    public void The_region_is_that_of_the_locale(string locale, string region)
    {
        if (OperatingSystem.IsWindows()) return;        // its locale does not come from the environment
        var before = Environment.GetEnvironmentVariable("LC_ALL");
        // The variable belongs to the whole process, hence the restoring below.
        Environment.SetEnvironmentVariable("LC_ALL", locale);
        try { Assert.Equal(region, Device.Region); }
        finally { Environment.SetEnvironmentVariable("LC_ALL", before); }
    }
}
