namespace Engine;

/// <summary>One play of a director, until the end is reached.</summary>
internal sealed class DirectorPlay(Director director) : HostedOperation(director.Object, director)
{
    public void Start() => MoveIn();

    public void Finish()
    {
        MoveOut();
        End(Ending.Finished);
    }

    private protected override bool Close(Ending ending)
    {
        if (Done)
            return false;
        MoveOut();
        EndQuietly(ending, FrameStep.Animate);
        return true;
    }
}
