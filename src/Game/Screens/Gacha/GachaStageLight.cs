using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// The light of the summoning stage. While the player cracks the lamp, its rays grow, the island darkens and the lamp
/// trembles; then it bursts, and the rays stay behind the hero.
/// </summary>
public sealed class GachaStageLight : Component
{
    private enum Mood
    {
        /// <summary>The lamp hangs beside the list.</summary>
        Resting,

        /// <summary>The light follows the cracks.</summary>
        Cracking,

        HeroStands,
    }

    private const float RESTING_GLOW = 0.4f;
    private const float RESTING_SCALE = 0.85f;
    private const float OPENING_SCALE = 1.09f;
    private const float BURST_SECONDS = 0.45f;

    /// <summary>When the burst hides the lamp, what is left of it goes.</summary>
    private const float LAMP_GONE_SECONDS = 0.14f;
    private const float DEGREES_PER_SECOND = 6;
    private const float BOB_SECONDS = 3;
    private const float BOB_HEIGHT = 6;

    /// <summary>By rarity, from common to legendary.</summary>
    public List<Sprite> Rays = [];
    public List<Sprite> Bursts = [];

    [Stored] private Image _Dusk = null!;
    [Stored] private Image _Rays = null!;
    [Stored] private Image _Burst = null!;
    [Stored] private SceneObject _Lamp = null!;
    [Stored] private SceneObject _Rim = null!;
    [Stored] private SceneObject _Lamps = null!;
    [Stored] private SceneObject _Glow = null!;

    private GachaRaycaster raycaster = null!;
    private Mood mood;
    private float glow = RESTING_GLOW;
    private float scale = RESTING_SCALE;
    private float burstTime = BURST_SECONDS;
    private bool wasOpen;

    /// <summary>Back to the list.</summary>
    public void Rest()
    {
        mood = Mood.Resting;
        _Rays.Sprite = Rays[(int)RarityHelper.ItemRarity.Epic];
    }

    /// <summary>A lamp with a hero of that rarity comes down.</summary>
    public void Prepare(int rarity)
    {
        int index = (int)RarityHelper.GetMercenaryRarity(rarity);
        mood = Mood.Cracking;
        scale = OPENING_SCALE;
        (_Rays.Sprite, _Burst.Sprite) = (Rays[index], Bursts[index]);
    }

    public void ShowHero() => mood = Mood.HeroStands;

    protected override void OnCreate() => raycaster = Get<GachaRaycaster>()!;

    protected override void OnFrame()
    {
        ShowBurst();
        float target = mood switch { Mood.Resting => RESTING_GLOW, Mood.Cracking => raycaster.Glow, _ => 1 };
        glow += (target - glow) * Math.Min(1, Clock.Delta * 8);
        scale += ((mood == Mood.Resting ? RESTING_SCALE : OPENING_SCALE) - scale) * Math.Min(1, Clock.Delta * 8);

        _Rays.Alpha = Ease.Lerp(0, 0.9f, MathF.Sqrt(glow));
        _Rays.Transform.LocalScale = new(Ease.Lerp(0.75f, 1.5f, glow));
        _Rays.Transform.LocalEuler = new(0, 0, (float)(Clock.Now * DEGREES_PER_SECOND % 360));
        _Dusk.Alpha = mood == Mood.Resting ? 0 : 0.55f * glow;
        HangLamp();
    }

    private void HangLamp()
    {
        float bob = BOB_HEIGHT * MathF.Sin((float)(Clock.Now % BOB_SECONDS / BOB_SECONDS) * MathF.Tau);
        float tremble = mood == Mood.Cracking ? glow * 1.6f * MathF.Sin((float)(Clock.Now * 47 % MathF.Tau)) : 0;
        _Lamp.Transform.LocalPosition = new(0, bob, 0);
        _Lamp.Transform.LocalEuler = new(0, 0, tremble);
        _Lamp.Transform.LocalScale = new(scale);

        bool hasLamp = false;
        foreach (var lamp in _Lamps.Children)
            hasLamp |= lamp.Active;
        bool isGone = raycaster.IsOpen && burstTime > LAMP_GONE_SECONDS;
        _Rim.Active = hasLamp && !isGone;
        if (isGone)
            _Glow.Active = false;
    }

    private void ShowBurst()
    {
        burstTime = raycaster.IsOpen && !wasOpen ? 0 : burstTime + Clock.Delta;
        wasOpen = raycaster.IsOpen;
        float part = Math.Min(1, burstTime / BURST_SECONDS);
        _Burst.Object.Active = part < 1;
        _Burst.Transform.LocalScale = new(Ease.Lerp(0.4f, 3.4f, MathF.Sqrt(part)));
        _Burst.Alpha = Math.Min(1, (1 - part) * 2);
    }
}
