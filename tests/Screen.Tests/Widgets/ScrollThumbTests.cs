/*
 * Drags the thumb beside the inventory list down and up by a whole screen height and checks that
 * the list's position goes from 1 to 0 and back.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Widgets;

public sealed class ScrollThumbTests() : UITest(player: "Veteran")
{
    [Fact]
    public void The_bar_beside_a_list_can_be_dragged_to_its_end()
    {
        Open<InventoryTabsController>(Const.INVENTORY_SCREEN_PREFAB, UILayer.POPUP);
        Until(() => Scenes.Find("Thumb") is { ActiveInTree: true });
        var thumb = Find<ScrollThumb>()!;
        var list = thumb.Object.Parent!.GetInChildren<ScrollArea>()!;
        Assert.Equal(1, list.Normalized.Y);

        Hand.Drag(Scenes.Find("Thumb")!.Rect!, new(0, -Screen.Height));
        Assert.Equal(0, list.Normalized.Y);
        Hand.Drag(Scenes.Find("Thumb")!.Rect!, new(0, Screen.Height));
        Hand.Release();
        // Once released, the list must still rest at 1 after 30 frames.
        Frame(30);

        Assert.Equal(1, list.Normalized.Y);
    }
}
