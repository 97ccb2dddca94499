/*
 * Attaches one playback to its director; both ways to end it detach first, and Close only returns
 * false once it is done.
 */
namespace Engine;

/// <summary>The operation of one playback of a director.</summary>
internal sealed class DirectorPlay(Director director) : HostedOperation(director.Object, director)
{
    public void Start() => Attach();

    public void Finish()
    {
        Detach();
        End(Ending.Finished);
    }

    private protected override bool Close(Ending ending)
    {
        if (Done)
            return false;
        Detach();
        EndQuietly(ending, FrameStep.Animate);
        return true;
    }
}
