using System.Numerics;
using Brask.Gameplay.Combat;
using Engine;

/// <summary>The floating joystick. It is invisible until a drag or a key holds it.</summary>
public sealed class CombatHudJoystick : Component
{
    /// <summary>Within this distance of the knob from the centre, the input is not normalised.</summary>
    private const float DeadZone = 10;

    [Stored] private UIRect _joystickContainer = null!;
    [Stored] private UIRect _joystickDirection = null!;
    [Stored] private OpacityGroup _canvasGroup = null!;
    private bool _isAlive;

    public Vector2 InputPosition { get; private set; }

    /// <summary>The tutorial shows it until the player moves.</summary>
    public bool IsForcedOn { get; private set; }

    public void UpdateAlpha(float alpha, bool interactable) =>
        (_canvasGroup.Alpha, _canvasGroup.Interactable, _canvasGroup.BlocksHits) = (alpha, interactable, interactable);

    public void SetAlive(bool alive) => _isAlive = alive;

    public void ForceOn()
    {
        _isAlive = IsForcedOn = true;
        UpdateAlpha(1, interactable: false);
    }

    public void ForceOff() => IsForcedOn = false;

    public void OnDrag(PointerEvent e) => Tilt(_joystickContainer.FromScreen(e.Position, out var point) ? point : Vector2.Zero);

    /// <summary>Holds the knob at the rim.</summary>
    public void Hold(Vector2 direction) => Tilt(Vector2.Normalize(direction) * _joystickContainer.Size / 2);

    public void Release()
    {
        _joystickDirection.Position = Vector2.Zero;
        UpdateAlpha(0, interactable: false);
        _isAlive = false;
    }

    protected override void OnCreate() => UpdateAlpha(0, interactable: false);

    /// <param name="point">From the centre of the base, in UI units.</param>
    private void Tilt(Vector2 point)
    {
        if (!_isAlive || CurrentBattle.Manager?.IsReplay == true)
            return;
        var visualPosition = point / (_joystickContainer.Size / 2);
        _joystickDirection.Position = visualPosition / Math.Max(1, visualPosition.Length()) * _joystickContainer.Size / 3;
        InputPosition = _joystickDirection.Position.Length() > DeadZone ? Vector2.Normalize(point) : point;
        UpdateAlpha(1, interactable: true);
    }
}
