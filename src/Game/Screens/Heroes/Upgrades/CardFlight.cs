using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Sends a copy of a hero's card across the screen, where it vanishes.</summary>
internal static class CardFlight
{
    private const float Seconds = 0.5f;

    // Slow at first, as if the card had to tear itself away.
    private static readonly Curve pull = Curve.Parse("0:0 0.35:0.05 1:1");

    public static void Start(UICharacterCardView card, UIRect target, float delay)
    {
        if (UIPrefabsManager.Load<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB) is not { } flying)
            return;
        WindowsManager.AddToCanvas(flying.Object, UILayer.OVERLAY);
        flying.Init(new UICharacterCardView.Config { UserMercenary = card.UserMercenary, IsInteractible = false });
        flying.Rect.SizeDelta = card.Rect.Size;
        flying.Rect.Position = GetPlace(card.Rect);
        var goal = GetPlace(target);
        flying.Later(delay, () =>
        {
            Tween.Scale(flying.Object, new Vector3(0.15f), Seconds, pull);
            Tween.Position(flying.Rect, goal, Seconds, pull).Then(_ => flying.Object.Destroy());
        });
    }

    private static Vector2 GetPlace(UIRect rect) =>
        WindowsManager.ScreenPointToUIRect(WindowsManager.WorldToUIScreen(rect.PointToWorld(new(rect.Area.Center, 0))));
}
