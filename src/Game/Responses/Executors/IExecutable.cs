namespace Brask.Pellam.ExecutorSystem;

/// <summary>Carries out one kind of action.</summary>
public interface IExecutable
{
    bool CanRunData(ExecutableData data);

    /// <summary>Loads what the data needs, ahead of its first execution.</summary>
    void Prepare(ExecutableData executableData)
    {
    }

    void Execute(ExecutableDataInstance? dataInstance, ExecutableData executableData);

    /// <summary>Releases what the handler has created, at the end of a battle.</summary>
    void CleanUp()
    {
    }

    void Update(float deltaTime)
    {
    }
}
