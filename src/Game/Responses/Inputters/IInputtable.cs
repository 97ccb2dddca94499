namespace Brask.Pellam.FirstResponder;

/// <summary>A source of events for the first responder.</summary>
public interface IInputtable
{
    EventInputter? Inputter { get; set; }

    /// <summary>Part of the ids under which responses are stored, so it must never change.</summary>
    int GetTypeHashCode();

    int GetEventHashCode(string eventName);

    IReadOnlyList<string> GetEventNames();

    void Bind();

    void Unbind();
}
