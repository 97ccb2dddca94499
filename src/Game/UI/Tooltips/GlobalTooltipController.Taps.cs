using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// Closing by tap, wheel or back key, and when the window changes its size.
public sealed partial class GlobalTooltipController
{
    private const string DRAG_THRESHOLD = "button_drag_threshold";

    private bool closeOnScreenTap = true;
    private bool closeOnTooltipTap = true;

    // In seconds.
    private float cancelDelay;
    private float openTime;

    // How far a tap may move, as a fraction of the screen.
    private float dragThreshold = 0.03f;

    private UIRect? tapArea;
    private bool isTapped;
    private bool tappedTooltip;
    private bool pointerIn;
    private Vector2 downPos;

    private static Vector2 PointerFraction => Input.PointerPosition / Screen.Size;

    /// <param name="position">Window pixels from the lower left.</param>
    public bool IsClickOnTooltip(Vector2 position)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        (tapArea.Live() ?? Object.Rect!).WorldCorners(corners);
        var min = WindowsManager.WorldToUIScreen(corners[0]);
        var max = WindowsManager.WorldToUIScreen(corners[2]);
        return position.X > min.X && position.X < max.X && position.Y > min.Y && position.Y < max.Y;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Screen.Changed.Add(CloseMisplaced);
    }

    protected override void OnDisable()
    {
        Screen.Changed.Remove(CloseMisplaced);
        base.OnDisable();
    }

    protected override void OnFrame()
    {
        if (!IsOpen || !closeOnScreenTap || IsTooEarly())
            return;
        if (Input.Wheel != Vector2.Zero)
        {
            // The list below moves on.
            HideTooltip();
            return;
        }
        if (Input.IsPressed(PointerButton.Left))
        {
            isTapped = true;
            tappedTooltip = pointerIn = IsClickOnTooltip(Input.PointerPosition);
            downPos = PointerFraction;
        }
        var way = Vector2.Abs(PointerFraction - downPos);
        if (way.X > dragThreshold || way.Y > dragThreshold)
            pointerIn = false;
        // Ignore the release of the tap that opened the tooltip.
        if (isTapped && Input.IsReleased(PointerButton.Left) && (!tappedTooltip || (closeOnTooltipTap && pointerIn)))
        {
            HideTooltip();
        }
        else if (Input.Back)
        {
            // Consume the key, so that the window behind stays open.
            Input.Consume(Key.Escape);
            HideTooltip();
        }
    }

    /// <summary>What it points at has moved. The tutorial moves its own.</summary>
    private void CloseMisplaced()
    {
        if (closeOnScreenTap)
            HideTooltip();
    }

    private bool IsTooEarly()
    {
        openTime += Clock.RealDelta;
        return openTime < cancelDelay;
    }

    private void ApplyTapRules(TooltipContent content)
    {
        if (GamedataProvider?.Gamedata?.Constants is { } constants)
            dragThreshold = constants.GetFloatConstant(DRAG_THRESHOLD, 0.03f);
        (closeOnScreenTap, closeOnTooltipTap) = (content.CloseOnScreenTap, content.CloseOnTooltipTap);
        (openTime, cancelDelay) = (0, Math.Max(0, content.CancelDelay) / 1000f);
        isTapped = tappedTooltip = pointerIn = false;
    }
}
