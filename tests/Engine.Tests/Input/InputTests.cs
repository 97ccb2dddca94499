/*
 * Feeds raw input through InputFeed, lets the host run a frame and reads the result from
 * Engine.Input. What is fed shows after the next Host.Frame, and a press and release fed together
 * are spread over two frames, so the tests count frames exactly.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public sealed class InputTests : HeadlessTest
{
    [Fact]
    public void Press_and_release_of_a_quick_click_come_in_separate_frames()
    {
        InputFeed.Click(new(100, 50));
        // The move waits behind the click: the release in the second frame still reports (100,
        // 50), and the third jumps to (300, 50), a delta of 200.
        InputFeed.Move(new(300, 50));
        Host.Frame();
        Assert.Equal((true, false, new Vector2(100, 50)), Left());
        Host.Frame();
        Assert.Equal((false, true, new Vector2(100, 50)), Left());
        Host.Frame();
        Assert.Equal((false, false, new Vector2(300, 50)), Left());
        Assert.Equal(new(200, 0), Engine.Input.PointerDelta);
    }

    [Fact]
    public void Escape_goes_back_when_it_is_released()
    {
        InputFeed.TapKey(Key.Escape);
        Host.Frame();
        Assert.False(Engine.Input.Back);
        Host.Frame();
        Assert.True(Engine.Input.Back);
        Engine.Input.Consume(Key.Escape);
        Assert.False(Engine.Input.Back);
        Host.Frame();
        Assert.False(Engine.Input.Back);
    }

    [Fact]
    public void Typed_text_lasts_one_frame()
    {
        // The last character lies outside the basic plane and takes two chars, so a surrogate pair
        // must get through unbroken.
        InputFeed.Type("é冒𠮟");
        Host.Frame();
        Assert.Equal("é冒𠮟", Engine.Input.Typed.ToString());
        Host.Frame();
        Assert.Equal("", Engine.Input.Typed.ToString());
    }

    [Fact]
    public void The_left_button_counts_as_the_first_touch()
    {
        InputFeed.Move(new(10, 10));
        InputFeed.Press();
        InputFeed.Touch(1, new(50, 50));
        Host.Frame();
        Assert.Equal([0, 1], Engine.Input.Touches.ToArray().Select(touch => touch.Id));
        InputFeed.Touch(1, new(60, 50));
        InputFeed.Release();
        Host.Frame();
        Assert.Equal([TouchPhase.Ended, TouchPhase.Moved], Engine.Input.Touches.ToArray().Select(touch => touch.Phase));
        // With MultiTouch off the end of touch 1 is still reported, while the new touch 2 is
        // dropped and doesn't turn up a frame later either.
        Engine.Input.MultiTouch = false;
        InputFeed.EndTouch(1);
        InputFeed.Touch(2, new(60, 50));
        Host.Frame();
        Assert.Equal((1, TouchPhase.Ended), (Engine.Input.Touches[0].Id, Engine.Input.Touches[0].Phase));
        Host.Frame();
        Assert.Equal(0, Engine.Input.Touches.Length);
    }

    private static (bool Pressed, bool Released, Vector2 Place) Left() =>
        (Engine.Input.IsPressed(PointerButton.Left), Engine.Input.IsReleased(PointerButton.Left), Engine.Input.PointerPosition);
}
