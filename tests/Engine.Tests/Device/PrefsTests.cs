/*
 * Checks that Prefs keeps settings in a JSON file across a reset, respects what was written there
 * by others after a reload, and recovers from a file it cannot use.
 */
namespace Engine.Tests.Device;

public sealed class PrefsTests : HeadlessTest
{
    private readonly string file = Path.Combine(Engine.Device.Current.DataFolder, "settings.json");

    [Fact]
    public void Settings_outlive_the_program()
    {
        Prefs.Open(file);
        Prefs.SetInt("battles", int.MinValue);
        Prefs.Rename("battles", "games");
        Prefs.SetFloat("volume", 0.7f);
        Prefs.SetText("name", "Ægir \"冒\"");
        Prefs.SetText("old", "x");
        Prefs.Delete("old");
        Prefs.Reset();
        Assert.False(Prefs.Has("games"));

        // No Save was called, so the changes must have reached the file by the end of Reset.
        Prefs.Open(file);
        Assert.Equal((int.MinValue, 0.7f, "Ægir \"冒\"", false),
            (Prefs.GetInt("games"), Prefs.GetFloat("volume"), Prefs.GetText("name"), Prefs.Has("old")));
        // A text asked for as a number gives the fallback.
        Assert.Equal(5, Prefs.GetInt("name", 5));
    }

    [Fact]
    public void What_another_run_has_saved_is_not_written_over_after_a_reload()
    {
        Prefs.Open(file);
        Prefs.SetInt("games", 1);
        File.WriteAllText(file, "{\"games\":2}");
        // Reload gives up the 1 in memory, so Save must leave the file as it is.
        Prefs.Reload();
        Prefs.Save();
        Assert.Equal((2, "{\"games\":2}"), (Prefs.GetInt("games"), File.ReadAllText(file)));
    }

    [Theory]
    [InlineData("{\"games\": 3")]
    [InlineData("[1]")]
    [InlineData("{\"volume\":1e999}")]
    [InlineData("{\"games\": 3, \"list\": []}")]
    public void A_damaged_file_counts_as_empty_and_is_kept_aside(string damaged)
    {
        // The cases are a cut-off object, a list, a number too large and a list inside an object.
        // In the last, even the readable 3 is given up.
        File.WriteAllText(file, damaged);
        Prefs.Open(file);
        Assert.Single(Errors);
        Assert.False(Prefs.Has("games"));
        Prefs.SetInt("games", 1);
        Prefs.Save();
        Assert.Equal(damaged, File.ReadAllText(file + ".damaged"));
        Assert.Equal("{\"games\":1}", File.ReadAllText(file));
    }
}
