/*
 * Fills one list cell with a picture, a rim color and a count; OnCreate finds the three children
 * by name, so it has to run before Show.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An item in a list.</summary>
internal sealed class SampleItemCell : ScrollViewCell
{
    private Image icon = null!, rim = null!;
    private Label amount = null!;

    public void Show(Sprite? picture, Color rarity, string count) => (icon.Sprite, rim.Color, amount.Text) = (picture, rarity, count);

    protected override void OnCreate()
    {
        icon = Object.FindDescendant("Icon", inactive: true)!.Get<Image>()!;
        rim = Object.FindDescendant("Rim")!.Get<Image>()!;
        amount = Object.FindDescendant("Amount", inactive: true)!.Get<Label>()!;
    }
}
