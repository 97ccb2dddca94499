using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Presses a HUD control with the keyboard, and shows the key as a small cap on it.</summary>
public sealed class HudKey : UIComponentBase
{
    private const float PressedScale = 0.92f;

    /// <summary>The cap shows the first.</summary>
    public List<Key> Keys = [];
    public Signal Pressed = new();
    public Signal Released = new();

    /// <summary>Whether a key that is still held after a menu or a cinematic presses the control again.</summary>
    public bool Resumes;

    /// <summary>Shrinks while the key is held.</summary>
    public Transform? Body;

    [Stored] private Label _Text = null!;
    private bool isHeld;

    /// <summary>Without keys the cap is hidden.</summary>
    public void Bind(params Key[] keys)
    {
        Keys = [.. keys];
        ShowKey();
    }

    protected override void OnStart() => ShowKey();

    protected override void OnFrame()
    {
        bool pressed = false, held = false;
        foreach (var key in Keys)
        {
            pressed |= Input.IsPressed(key);
            held |= Input.IsHeld(key);
        }

        if (isHeld && (!held || CombatHudManager.Instance?.AcceptsKeys != true))
            SetHeld(false);
        else if ((pressed || (Resumes && held)) && CombatHudManager.Instance?.AcceptsKeys == true && IsReachable())
            SetHeld(true);
    }

    protected override void OnDisable() => SetHeld(false);

    /// <summary>A control that pointers pass through ignores its key too.</summary>
    private bool IsReachable()
    {
        for (var above = Object.Parent; above != null; above = above.Parent)
            if (above.Get<OpacityGroup>() is { TakesHits: false })
                return false;
        return true;
    }

    private void SetHeld(bool held)
    {
        if (held == isHeld)
            return;
        isHeld = held;
        Body?.LocalScale = new(held ? PressedScale : 1);
        (held ? Pressed : Released).Raise();
    }

    private void ShowKey()
    {
        Object.Active = Keys.Count > 0 && CurrentBattle.Manager?.IsReplay != true;
        _Text.Text = Keys.FirstOrDefault() switch
        {
            Key.Space => LocalizeText("ID_HUD_KEY_SPACE"),
            Key.LeftShift => LocalizeText("ID_HUD_KEY_SHIFT"),
            Key.Escape => LocalizeText("ID_HUD_KEY_ESCAPE"),
            var printable => ((char)printable).ToString(),
        };
    }
}
