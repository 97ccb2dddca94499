using System.Numerics;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Makes a building on the map answer to the pointer: it swells a little and a halo lights up behind it.</summary>
public sealed class HubPlace : Component, IPointerEnter, IPointerExit
{
    private const float HOVER_GROWTH = 0.06f;
    private const float SECONDS = 0.12f;

    [Stored] private Transform _Building = null!;
    [Stored] private Image _Halo = null!;
    [Stored] private SceneObject lockIcon = null!;
    [Stored] private NotificationsListenerController badges = null!;

    private bool isHovered;
    private float amount;

    public void OnPointerEnter(PointerEvent e) => isHovered = true;

    public void OnPointerExit(PointerEvent e) => isHovered = false;

    protected override void OnFrame()
    {
        // A badge would invite the player into a place that is still locked.
        badges.Enabled = !lockIcon.Active;

        float next = Ease.MoveTowards(amount, isHovered ? 1 : 0, Clock.RealDelta / SECONDS);
        if (next == amount)
            return;

        amount = next;
        _Building.LocalScale = Vector3.One * (1 + HOVER_GROWTH * amount);
        _Halo.Object.Active = amount > 0;
        _Halo.Alpha = amount;
    }
}
