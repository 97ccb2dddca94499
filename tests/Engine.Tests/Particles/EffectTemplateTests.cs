/*
 * Checks particle effects from the content side: a template that places and configures them, and
 * the errors for misspelt words in effect files. The tests copy the real effect files they need
 * from the repository into their own content, then show a template or load a broken file.
 */
namespace Engine.Tests.Particles;

public sealed class EffectTemplateTests : ContentTest
{
    [Fact]
    public void Templates_place_effects_and_say_how_they_play()
    {
        foreach (string file in (string[])["burn", "shapes", "tones"])
            Write($"effects/{file}.json", File.ReadAllText(Path.Combine(RepositoryFiles.ContentFolder, "effects", file + ".json")));
        var fire = Show("""
            <Node name="fire">
              <Particles Source="effects/burn" Tones="water" Loops="false" AutoPlay="true" pos="0 1 0"/>
              <Trail Width="0.4" Lifetime="0.2" Colors="#A12A20 #EE5A2E"/>
              <Flare Scale="2" Tint="#FFF6D6"/>
            </Node>
            """);
        // The attributes on the node win over the effect file: it plays without a call to Play and
        // doesn't loop, while its duration still comes from "burn".
        var effect = fire.GetInChildren<Engine.Particles>()!;
        Assert.True(effect.IsPlaying && !effect.Loops);
        Assert.Equal(0.8f, effect.Duration);
        Assert.Equal(2, fire.GetInChildren<Trail>()!.Colors.Count);
    }

    /// <summary>
    /// A misspelt word doesn't contain the expected one, as "brust" lacks "burst", so the check
    /// passes only if the message suggests the right word.
    /// </summary>
    [Theory]
    [InlineData("""{"length": 100, "tracks": [{"mesh": "brust"}]}""", "burst")]
    [InlineData("""{"length": 100, "tracks": [{"mesh": "burst", "sise": 2}]}""", "'size'")]
    [InlineData("""{"length": 100, "tracks": [{"mesh": "burst", "face": "up"}]}""", "Ground")]
    [InlineData("""{"length": 100, "tones": "fir", "tracks": []}""", "fire")]
    public void Misspelt_words_are_named_with_what_was_meant(string text, string meant)
    {
        // The shared shapes and tones must be there, or the load could fail for a reason other
        // than the misspelling.
        foreach (string file in (string[])["shapes", "tones"])
            Write($"effects/{file}.json", File.ReadAllText(Path.Combine(RepositoryFiles.ContentFolder, "effects", file + ".json")));
        Write("effects/new.json", text);
        Install();
        Assert.Null(Engine.Assets.Load<EffectFile>("effects/new"));
        // Exactly one error is allowed, so a single mistake must not set off further reports.
        Assert.Contains(meant, Assert.Single(Errors));
    }
}
