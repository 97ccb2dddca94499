/*
 * Shows the ribbon's picture and text from the product's tag config, both set within Init.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A coloured ribbon on the corner of a product.</summary>
public sealed class StoreTagController : StoreWidget
{
    public enum Position
    {
        Right = 0,
        Left = 1,
    }

    [Stored] private Image _Image = null!;
    [Stored] private Label _Text = null!;

    public override void Init(StoreProduct product)
    {
        if (product.TagConfig is { } tag)
        {
            _Image.Sprite = UIPrefabsManager.LoadSprite(StoreHelper.GetTagIconPath(tag));
            _Text.Text = LocalizeText(tag.Text).WithPercentSpace();
        }

        // Set even without a tag config, because the cell that borrowed the ribbon stays invisible
        // until it is ready.
        IsReady = true;
    }
}
