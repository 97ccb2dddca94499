/*
 * Checks that AnimatedToggle ignores a new value while it is still turning, and takes it once the
 * turn is over.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Buttons;

public sealed class AnimatedToggleTests : UITest
{
    [Fact]
    public void A_switch_that_turns_can_not_be_turned_back()
    {
        var told = new List<bool>();
        var opened = Assets.Load<SceneObject>("elements/switch")!.Copy();
        WindowsManager.AddToCanvas(opened, UILayer.SCREEN);
        var toggle = opened.Get<AnimatedToggle>()!;
        toggle.RegisterValueChanged(told.Add);
        Frame(2);
        toggle.ForceChangeValue(true);
        Frame(2);
        // Two frames are too few for the turn to end, so this is dropped without telling anyone;
        // thirty are enough.
        toggle.ForceChangeValue(false);
        Assert.Equal((true, 1), (opened.Get<Toggle>()!.On, told.Count));
        Frame(30);
        toggle.ForceChangeValue(false);
        Frame(30);
        Assert.Equal([true, false], told);
        Assert.Equal(-20, opened.Child("Knob")!.Rect!.Position.X);
    }
}
