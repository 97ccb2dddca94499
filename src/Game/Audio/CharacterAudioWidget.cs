/*
 * Looks up a hero's intro and three melee sounds once, in Setup, and plays them on request through
 * the shared AudioManager. Setup must run before the play methods: until then, or where a load
 * yields null, a field stays null and its call is silent. A new Setup call replaces all four
 * sounds.
 */
using Engine;

namespace Brask;

/// <summary>A hero's sounds in menus.</summary>
public sealed class CharacterAudioWidget : Component
{
    private AudioEvent? introAudioEvent;
    private AudioEvent? melee1AudioEvent;
    private AudioEvent? melee2AudioEvent;
    private AudioEvent? melee3AudioEvent;

    /// <param name="mercGroup">All forms of a hero sound alike.</param>
    public void Setup(string mercGroup)
    {
        // For the group "warrior" the asset name is
        // audiocharacter_bundle/AudioEvent_warrior_intro_fe plus the template extension; only the
        // suffix differs among the four.
        introAudioEvent = Load(mercGroup, "_intro_fe");
        melee1AudioEvent = Load(mercGroup, "_melee_1");
        melee2AudioEvent = Load(mercGroup, "_melee_2");
        melee3AudioEvent = Load(mercGroup, "_melee_3");
    }

    [Handler] public void PlayIntro() => Play(introAudioEvent);

    [Handler] public void PlayMelee1() => Play(melee1AudioEvent);

    [Handler] public void PlayMelee2() => Play(melee2AudioEvent);

    [Handler] public void PlayMelee3() => Play(melee3AudioEvent);

    /// <param name="step">The step of the combo, from 0 to 2.</param>
    public void PlayMelee(int step) => Play(step switch { 0 => melee1AudioEvent, 1 => melee2AudioEvent, _ => melee3AudioEvent });

    // Lamps make no sound.
    private static AudioEvent? Load(string mercGroup, string sound) => AssetManager.Instance?.LoadOptionalTemplate(
        $"audiocharacter_bundle/AudioEvent_{mercGroup}{sound}{AssetId.TemplateExtension}",
        AssetManager.AssetStorage.TEMPORARY)?.Get<AudioEvent>();

    private static void Play(AudioEvent? audioEvent)
    {
        if (audioEvent != null)
            AudioManager.Instance?.PlayUI(audioEvent);
    }
}
