namespace Brask.Tests;

public sealed class RigTests : HostTest
{
    // Hangs if the test runner waits for the continuation.
    [Fact]
    public void A_test_can_end_with_a_continuation_still_queued()
    {
        Frame();
        Assert.False(ContinueNextFrame().IsCompleted);

        static async Task ContinueNextFrame() => await Task.Yield();
    }
}
