using System.Numerics;

namespace Engine;

/// <summary>A control for choosing a value in a range by dragging.</summary>
public class Slider : Control, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IDragReady, IDrag
{
    /// <summary>Raised with each new value, whether the player or code changed it.</summary>
    public Signal<float> Changed = new();

    /// <summary>Raised with the final value when the player lets go.</summary>
    public Signal<float> Released = new();

    private bool isHeld, isOver;
    private float rawValue;

    public float Min { get; set => Change(ref field, value); }

    public float Max { get; set => Change(ref field, value); } = 1;

    public bool WholeNumbers { get; set => Change(ref field, value); }

    /// <summary>Clamped on reading, so that min, max and value can be set in any order.</summary>
    public float Value
    {
        get => Math.Clamp(WholeNumbers ? MathF.Round(rawValue) : rawValue, Min, Math.Max(Min, Max));
        set => Change(ref rawValue, value);
    }

    /// <summary>The fill bar. It covers its parent from the left up to the value.</summary>
    public UIRect? Bar { get; set; }

    /// <summary>The handle. It moves across its parent.</summary>
    public UIRect? Handle { get; set; }

    /// <summary>How much lighter the handle is under the pointer, and while it is held.</summary>
    public float HoverShine { get; set; } = 0.1f;

    private float Fraction => Max > Min ? (Value - Min) / (Max - Min) : 0;

    public virtual void OnPointerDown(PointerEvent e)
    {
        isHeld = CanInteract;
        ShowTouch();
        Follow(e);
    }

    public virtual void OnDragReady(PointerEvent e) => e.DragsAtOnce = true;

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (!isHeld)
            return;
        isHeld = false;
        ShowTouch();
        Released.Raise(Value);
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        isOver = true;
        ShowTouch();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        isOver = false;
        ShowTouch();
    }

    /// <summary>Moves by a tenth of the range, or to the next whole number.</summary>
    internal void Step(int direction)
    {
        Value += direction * (WholeNumbers ? 1 : (Max - Min) / 10);
        Released.Raise(Value);
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable()
    {
        isHeld = isOver = false;
        ShowTouch();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var slider = (Slider)copy;
        slider.Bar = copier.Value(Bar);
        slider.Handle = copier.Value(Handle);
        slider.Min = Min;
        slider.Max = Max;
        slider.WholeNumbers = WholeNumbers;
        slider.Value = rawValue;
        slider.HoverShine = HoverShine;
    }

    private void ShowTouch() => Handle.Live()?.Object.Get<Image>()?.Shine = isHeld || (isOver && CanInteract) ? HoverShine : 0;

    private void Change<T>(ref T stored, T value)
    {
        float before = Value;
        stored = value;
        Show();
        if (Value != before && IsInScene)
            Changed.Raise(Value);
    }

    private void Follow(PointerEvent e)
    {
        var track = (Handle.Live() ?? Bar.Live())?.ParentRect ?? Rect;
        if (isHeld && CanInteract && track.Size.X > 0 && track.FromScreen(e.Position, out var point))
            Value = float.Lerp(Min, Max, Math.Clamp((point.X - track.Area.Min.X) / track.Size.X, 0, 1));
    }

    private void Show()
    {
        if (Bar.Live() is { } bar)
            bar.AnchorMax = new(Fraction, bar.AnchorMax.Y);
        if (Handle.Live() is not { } handle)
            return;
        handle.AnchorMin = new(Fraction, handle.AnchorMin.Y);
        handle.AnchorMax = new Vector2(Fraction, handle.AnchorMax.Y);
    }
}
