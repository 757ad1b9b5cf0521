/*
 * Checks what the engine keeps on and asks of the device: preferences, the unique id, safe paths,
 * the language, number formats and web addresses. Tests that touch files or culture create a World
 * first. Assigning Folders.Persistent again stands for a restart, after which preferences are read
 * from disk once more. Some tests damage, lock or block the file in between to see what survives.
 */
namespace Velmora.Engine.Tests;

public sealed class DeviceTests
{
    [Fact]
    public void Preferences_last_and_a_broken_file_counts_as_empty()
    {
        using var world = new World();
        var folder = Directory.CreateTempSubdirectory("velmora-").FullName;
        // The folder stays the same. Assigning it brings pending values to the file and makes the
        // next read start from there.
        void Restart() => Folders.Persistent = folder;

        Restart();
        Preferences.Set("name", "한나 \"H\"");
        Preferences.Set("count", -7);
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        var id = Device.UniqueId;
        Restart();
        Assert.Equal("한나 \"H\"", Preferences.GetText("name"));
        Assert.Equal(-7, Preferences.GetNumber("count"));
        // The entry exists but holds a text, so the fallback is given.
        Assert.Equal(5, Preferences.GetNumber("name", 5));
        Assert.False(Preferences.Has("gone"));

        var file = Path.Combine(folder, "preferences.json");
        // Cut off after 20 bytes, the JSON never closes. The whole file then counts as empty, and
        // new values can still be set.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..20]);
        Restart();
        Assert.Equal("none", Preferences.GetText("name", "none"));
        Preferences.Set("count", 3);
        Restart();
        Assert.Equal(3, Preferences.GetNumber("count"));
        // The id has a file of its own, so losing the preferences does not change it.
        Assert.Equal(id, Device.UniqueId);

        // As long as a real id, so length alone is not enough to be taken for one.
        File.WriteAllBytes(Device.UniqueIdFile, new byte[id.Length]);
        Restart();
        Assert.False(Device.HasUniqueId);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Preferences_that_another_program_holds_for_a_moment_are_read()
    {
        using var world = new World();
        var folder = Directory.CreateTempSubdirectory("velmora-").FullName;
        Folders.Persistent = folder;
        Preferences.Set("token", "secret");
        // Writes the token out and forgets what is in memory, so that the read below has to open
        // the locked file.
        Folders.Persistent = folder;

        var file = Path.Combine(folder, "preferences.json");
        // FileShare.None shuts out other opens until the timer lets go after 200 ms, so the read
        // has to try again rather than report an empty file.
        var backup = new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        using var end = new Timer(_ => backup.Dispose(), null, dueTime: 200, Timeout.Infinite);
        Assert.Equal("secret", Preferences.GetText("token"));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Preferences_that_the_disk_refuses_are_written_when_it_takes_them()
    {
        using var world = new World();
        var file = Path.Combine(Folders.Persistent, "preferences.json");
        Preferences.Set("count", 3);
        // A folder of the same name makes writing the file impossible.
        var obstacle = Directory.CreateDirectory(file);
        Preferences.Flush();
        Assert.Single(world.Errors);
        obstacle.Delete();
        // The value was not set again, so the failed Flush must have kept it as still to be
        // written.
        Preferences.Flush();
        Assert.Equal("""{"count":3}""", File.ReadAllText(file));
    }

    [Fact]
    public void Keys_and_tokens_are_for_their_owner_alone()
    {
        // Windows has no Unix file modes to compare.
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var world = new World();

        Preferences.Set("token", "secret");
        Preferences.Flush();
        Assert.Equal(OwnerOnly, File.GetUnixFileMode(Path.Combine(Folders.Persistent, "preferences.json")));

        // An id that is only ever read, as an older version left it.
        var id = new string('a', 32);
        File.WriteAllText(Device.UniqueIdFile, id);
        // Others may read the file at first. Reading the id must take that right away, though
        // nothing is written to it.
        File.SetUnixFileMode(Device.UniqueIdFile, OwnerOnly | UnixFileMode.OtherRead);
        Assert.Equal(id, Device.UniqueId);
        Assert.Equal(OwnerOnly, File.GetUnixFileMode(Device.UniqueIdFile));
    }

    /// <summary>
    /// Below gives null for a path that leaves the folder. "../top2" begins with the same letters
    /// as "top", so comparing the start of the text is not enough. Going up is fine as long as the
    /// end lies inside, and an empty path names no file in it.
    /// </summary>
    [Theory]
    [InlineData("a/b.txt", true)]
    [InlineData("a/../b.txt", true)]
    [InlineData("../top2/b.txt", false)]
    [InlineData("a/../../b.txt", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("", false)]
    public void Paths_from_outside_stay_in_their_folder(string path, bool isBelow) =>
        Assert.Equal(isBelow, Folders.Below(Path.Combine(Path.GetTempPath(), "top"), path) is not null);

    /// <summary>
    /// The numbers are the values behind the language names, so reordering those breaks the cases.
    /// Both "_" and "-" part the region, and what follows "." or "@" has no say.
    /// </summary>
    [Theory]
    [InlineData("ko_KR.UTF-8", 23)]
    [InlineData("en-GB", 10)]
    [InlineData("zh_TW", 41)]
    [InlineData("zh-Hans-HK", 40)]
    [InlineData("nb_NO@euro", 26)]
    [InlineData("C.UTF-8", 10)]
    [InlineData("vi", 39)]
    [InlineData("tlh", 42)]
    public void The_systems_locale_names_the_language(string locale, int expected)
    {
        // The variable belongs to the whole process, so the old value is put back for other tests.
        // Setting null removes it.
        var before = Environment.GetEnvironmentVariable("LC_ALL");
        Environment.SetEnvironmentVariable("LC_ALL", locale);
        Assert.Equal(expected, (int)Device.Language);
        Environment.SetEnvironmentVariable("LC_ALL", before);
    }

    [Fact]
    public void Numbers_read_the_same_everywhere()
    {
        using var world = new World();
        // These formats follow the current culture. The invariant one would put a space before the
        // percent sign.
        Assert.Equal("1,234.5 50% -12.5%", $"{1234.5:N1} {0.5:P0} {-0.125:P1}");
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("xdg-open")]
    [InlineData("")]
    public void Only_web_addresses_are_opened(string address) => Assert.False(Device.OpenAddress(address));
}
