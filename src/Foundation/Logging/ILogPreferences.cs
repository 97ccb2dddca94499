namespace Brask.Pellam;

/// <summary>Keeps the logger's switches from one run to the next.</summary>
public interface ILogPreferences
{
    /// <returns>Null when the key was never written.</returns>
    string? Read(string key);

    void Write(string key, string value);
}
