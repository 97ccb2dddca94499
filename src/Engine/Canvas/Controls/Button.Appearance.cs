using System.Numerics;

namespace Engine;

// The visual feedback for hover, press, selection and the disabled state.
public partial class Button
{
    // The sprite and text colour to restore when a state ends.
    private Sprite? normalSprite;
    private Color? normalColor;
    private bool isReplaced;
    private float pressAmount, hoverAmount;
    private Vector2 restPosition;

    /// <summary>The part that moves when pressed, or null.</summary>
    public UIRect? Body { get; set; }

    public Image? Face { get; set; }

    public Label? Text { get; set; }

    /// <summary>Replaces the face's sprite while the button is not interactable.</summary>
    public Sprite? DisabledSprite { get; set; }

    public Sprite? SelectedSprite { get; set; }

    /// <summary>Shows the disabled appearance although it can be pressed: the click then explains why it is refused.</summary>
    public bool LooksDisabled
    {
        get;
        set
        {
            if (Setting.Change(ref field, value))
                ShowState();
        }
    }

    /// <summary>The text's colour while the button is not interactable.</summary>
    public Color? DisabledColor { get; set; }

    public Color? SelectedColor { get; set; }

    /// <summary>How much lighter the face is under the pointer.</summary>
    public float HoverShine { get; set; } = 0.1f;

    /// <summary>The body's scale under the pointer.</summary>
    public float HoverScale { get; set; } = 1;

    /// <summary>The body's scale while pressed.</summary>
    public float PressedScale { get; set; } = 0.96f;

    /// <summary>How far the body moves down while pressed.</summary>
    public float PressedDrop { get; set; } = 3;

    /// <summary>The duration of the press animation in seconds.</summary>
    public float PressTime { get; set; } = 0.06f;

    public float ReleaseTime { get; set; } = 0.12f;

    protected override void OnFrame()
    {
        // A held button looks released while the pointer is outside, since releasing there doesn't click.
        float wantedDepth = isDown && isOver ? 1 : 0, wantedLight = isOver && CanInteract ? 1 : 0;
        if (pressAmount == wantedDepth && hoverAmount == wantedLight)
            return;
        if (pressAmount == 0)
            restPosition = Body.Live()?.Position ?? default;
        pressAmount = Approach(pressAmount, wantedDepth, wantedDepth > pressAmount ? PressTime : ReleaseTime);
        hoverAmount = Approach(hoverAmount, wantedLight, PressTime);
        ShowPress();
    }

    private void Settle()
    {
        if (pressAmount == 0 && hoverAmount == 0)
            return;
        pressAmount = hoverAmount = 0;
        ShowPress();
    }

    private static float Approach(float from, float to, float seconds)
    {
        float step = seconds > 0 ? Clock.RealDelta / seconds : 1;
        return from < to ? Math.Min(to, from + step) : Math.Max(to, from - step);
    }

    private void ShowPress()
    {
        if (Face.Live() is { } face)
            face.Shine = HoverShine * hoverAmount;
        if (Body.Live() is not { } body)
            return;
        body.LocalScale = new(Vector2.One * (float.Lerp(1, HoverScale, hoverAmount) * float.Lerp(1, PressedScale, pressAmount)), 1);
        body.Position = restPosition - new Vector2(0, PressedDrop * pressAmount);
    }

    private void ShowState()
    {
        if (!IsActive)
            return;
        if (!isReplaced)
            (normalSprite, normalColor) = (Face?.Sprite, Text?.Color);
        isReplaced = !Interactable || LooksDisabled || Selected;
        if (Face.Live() is { } face)
            face.Sprite = InState(DisabledSprite, SelectedSprite) ?? normalSprite;
        if (Text.Live() is { } text)
            text.Color = InState(DisabledColor, SelectedColor) ?? normalColor ?? text.Color;
    }

    private T? InState<T>(T? disabled, T? selected) => !Interactable || LooksDisabled ? disabled : Selected ? selected : default;

    private void CopyLooks(Button copy, Copier copier)
    {
        copy.Body = copier.Value(Body);
        copy.Face = copier.Value(Face);
        copy.Text = copier.Value(Text);
        copy.DisabledSprite = DisabledSprite;
        copy.SelectedSprite = SelectedSprite;
        copy.DisabledColor = DisabledColor;
        copy.SelectedColor = SelectedColor;
        copy.LooksDisabled = LooksDisabled;
        copy.HoverShine = HoverShine;
        copy.HoverScale = HoverScale;
        copy.PressedScale = PressedScale;
        copy.PressedDrop = PressedDrop;
        copy.PressTime = PressTime;
        copy.ReleaseTime = ReleaseTime;
        // A copy must not mistake the current state's sprite for the normal one.
        copy.normalSprite = normalSprite;
        copy.normalColor = normalColor;
        copy.isReplaced = isReplaced;
    }
}
