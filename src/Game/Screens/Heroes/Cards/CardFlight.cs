using System.Numerics;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Sends a copy of a hero's card across the screen.</summary>
internal static class CardFlight
{
    private const float VANISH_SECONDS = 0.5f;
    private const float LAND_SECONDS = 0.25f;

    // Slow at first, as if the card had to tear itself away.
    private static readonly Curve pull = Curve.Parse("0:0 0.35:0.05 1:1");
    private static readonly Curve landing = Curve.Parse("0:0 0.5:0.75 1:1");

    /// <summary>A card's center and size on the screen.</summary>
    public readonly record struct Spot(Vector2 Center, Vector2 Size);

    public static Spot Locate(Component card) => new(GetCenter(card.Rect), card.Rect.Size);

    /// <summary>The copy vanishes at the target.</summary>
    public static void Start(UICharacterCardView card, UIRect target, float delay)
    {
        if (card.UserMercenary is not { } hero || CreateCopy(hero, Locate(card)) is not { } flying)
            return;
        var goal = GetCenter(target);
        flying.Later(delay, () =>
        {
            Tween.Scale(flying.Object, new Vector3(0.15f), VANISH_SECONDS, pull);
            Tween.Position(flying.Rect, goal, VANISH_SECONDS, pull).Then(_ => flying.Object.Destroy());
        });
    }

    /// <summary>The copy becomes the hero's new card, which is hidden until then.</summary>
    public static void Land(UserMercenary hero, Spot start, UICharacterCardBaseView target)
    {
        // A card with health or energy has the plain card inside.
        var goal = Locate(target.GetInChildren<UICharacterCardView>() ?? target as Component);
        if (CreateCopy(hero, goal) is not { } flying)
            return;
        var hidden = target.GetOrAdd<OpacityGroup>();
        hidden.Alpha = 0;
        flying.Rect.Position = start.Center;
        flying.Transform.LocalScale = new(start.Size.X / goal.Size.X, start.Size.Y / goal.Size.Y, 1);
        Tween.Scale(flying.Object, Vector3.One, LAND_SECONDS, landing);
        Tween.Position(flying.Rect, goal.Center, LAND_SECONDS, landing).Then(_ =>
        {
            hidden.Live()?.Alpha = 1;
            flying.Object.Destroy();
        });
    }

    private static UICharacterCardView? CreateCopy(UserMercenary hero, Spot spot)
    {
        if (UIPrefabsManager.Load<UICharacterCardView>(Const.CHARACTER_CARD_PREFAB) is not { } copy)
            return null;
        WindowsManager.AddToCanvas(copy.Object, UILayer.DIALOGUE);
        copy.Init(new UICharacterCardView.Config { UserMercenary = hero, IsInteractible = false });
        (copy.Rect.Position, copy.Rect.SizeDelta) = (spot.Center, spot.Size);
        return copy;
    }

    private static Vector2 GetCenter(UIRect rect) =>
        WindowsManager.ScreenPointToUIRect(WindowsManager.WorldToUIScreen(rect.PointToWorld(new(rect.Area.Center, 0))));
}
