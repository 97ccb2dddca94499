/*
 * Checks the hook order of a copied prototype tree through the calls its Recorders log. The
 * prototype itself logs nothing; the copy creates and enables within Copy, starts in the next
 * frame, and ends in the frame that follows Destroy.
 */
namespace Engine.Tests.Objects;

public sealed class HookOrderTests : HeadlessTest
{
    public HookOrderTests() => Recorder.Calls.Clear();

    [Fact]
    public void A_copied_tree_is_created_then_enabled_then_started_a_step_later()
    {
        var template = SceneObject.Prototype("window");
        template.Add<Recorder>();
        new SceneObject("button", template).Add<Recorder>();
        Assert.Empty(Recorder.Calls);

        var copy = template.Copy();
        Assert.Equal("window(Clone) Create, button Create, window(Clone) Enable, button Enable", Recorder.Taken());

        Host.Frame();
        Assert.Equal(
            "window(Clone) Start, button Start, window(Clone) Frame, button Frame, " +
            "window(Clone) LateFrame, button LateFrame", Recorder.Taken());

        // Destroy just marks the tree, so the copy stays live and gets one more Frame and
        // LateFrame before Disable and Destroy.
        copy.Destroy();
        Assert.Same(copy, copy.Live());
        Host.Frame();
        Assert.Equal(
            "window(Clone) Frame, button Frame, window(Clone) LateFrame, button LateFrame, " +
            "window(Clone) Disable, button Disable, window(Clone) Destroy, button Destroy", Recorder.Taken());
        Assert.Null(copy.Live());
    }
}
