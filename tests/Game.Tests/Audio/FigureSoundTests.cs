/*
 * Checks the game's sounds against its real content: figures, source files, templates and effects.
 * One test plays a fighter's states frame by frame and collects the clips heard, and the two
 * others compare sound keys with the loaded banks. The latter gather what is missing and expect an
 * empty result, so a failure lists the keys that need an entry.
 */
using System.Text.RegularExpressions;
using Engine;

namespace Brask.Tests.Audio;

public sealed partial class FigureSoundTests : AudioTest
{
    [Fact]
    public void Moves_are_heard_in_the_way_of_who_makes_them()
    {
        Manager.LoadAudioBank("Battle");
        var hero = new SceneObject("hero");
        hero.Add<Engine.Model>().Source = Assets.Load<Figure>("figures/heroes/pelle");
        hero.Add<MoveAudio>().Kinds = ["staff"];
        var animator = hero.Add<Animator>();
        animator.Controller = Assets.Load<Controller>("controllers/fighter");
        var heard = new HashSet<string>();
        foreach (string state in (string[])["an_chr_move", "an_chr_combo0", "an_chr_skill0"])
        {
            animator.Play(state);
            // 25 frames of 0.05 make 1.25 seconds per state, and sounds are gathered on each frame
            // because a short one may have ended by the last.
            for (int i = 0; i < 25; i++)
            {
                Host.Frame(0.05);
                // The part after the dash is cut off, so clips that differ only there count as one
                // sound.
                heard.UnionWith(Heard().Select(clip => clip.Split('-')[0]));
            }
        }
        Assert.Equal(["battle_cast_fire", "battle_footstep", "battle_shoot_fire", "battle_swoosh_staff"], heard.Order());
    }

    /// <summary>An unknown key is silent, so nobody would miss its sound.</summary>
    [Fact]
    public void Every_sound_that_code_and_templates_name_is_in_a_bank()
    {
        LoadBanks();
        string content = Assets.FindContentFolder()!;
        // Keys are found as quoted text, in source and templates alike. The pattern takes
        // lower-case letters and underscores up to the closing quote, so a key with a digit is not
        // checked.
        var named =
            from folder in (string[])["../src/Game", "elements", "styles", "clips", "bundles/ui_bundle", "bundles/ui_core_bundle"]
            from file in Directory.EnumerateFiles(Path.Combine(content, folder), "*.*", SearchOption.AllDirectories)
            where file.EndsWith(".cs") || file.EndsWith(".xml")
            from Match key in SoundKey().Matches(File.ReadAllText(file))
            select (File: Path.GetFileName(file), Key: key.Value);
        Assert.Empty(named.Where(sound => !Manager.AudioBanks.ContainsKey(sound.Key)).Distinct());
    }

    [Fact]
    public void Every_sound_of_an_effect_is_in_a_bank()
    {
        LoadBanks();
        var missing = new List<string>();
        Particles.AnySounded.Add(heard =>
        {
            if (Manager.FindOfKind(heard.Sound, "fire") == null)
                missing.Add($"{heard.Effect.Source!.Id}: {heard.Sound}");
        });
        int heard = 0;
        // The second listener counts the sounds, since the list of missing ones would also stay
        // empty if no effect had sounded.
        Particles.AnySounded.Add(_ => heard++);
        foreach (string id in Assets.List("effects").Except(["effects/readme.md", "effects/shapes", "effects/tones"]))
            foreach (string place in (string[])["source", "target", "ground", "impact", "flight"])
            {
                var effect = new SceneObject("effect").Add<Particles>();
                (effect.Source, effect.On, effect.Tones) = (Assets.Load<EffectFile>(id), place, "fire");
                effect.Play();
            }
        Run(3);
        Assert.Empty(missing);
        Assert.True(heard > 30, $"{heard} sounds");
    }

    private void LoadBanks()
    {
        foreach (string bank in (string[])["UI", "Hub", "Battle"])
            Manager.LoadAudioBank(bank);
    }

    // Not the bundles, and not a setting of the game data.
    [GeneratedRegex("""(?<=["'])(ui|hub|battle)_(?!\w*bundle|game_ticks)[a-z_]+(?=["'])""")]
    private static partial Regex SoundKey();
}
