namespace Brask.Pellam.Sim;

public interface ISimHashStateProvider : ISimHashProvider
{
    long GetSimStateHash();

    /// <summary>The whole state as text, for comparing two battles.</summary>
    string GetState();
}
