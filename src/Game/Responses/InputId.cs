/*
 * Combines the hash of an input source with that of an event into one uid. The inputter stamps
 * incoming records through the same GenerateUid, so a parsed id and a live event of the same kind
 * have equal uids.
 */
namespace Brask.Pellam.FirstResponder;

/// <summary>Identifies one event of one input source.</summary>
public sealed class InputId()
{
    public int uid;
    public string inputterType = "";
    public string eventName = "";

    public InputId(int uid) : this() => this.uid = uid;

    public InputId(string eventName, int eventHashCode, IInputtable inputter) : this()
    {
        inputterType = inputter.GetType().FullName!;
        SetEvent(eventName, eventHashCode, inputter.GetTypeHashCode());
    }

    /// <summary>
    /// Exclusive or: hashes 6 and 3 give 5, in either order.
    /// </summary>
    public static int GenerateUid(int inputterHashCode, int eventHashCode) => inputterHashCode ^ eventHashCode;

    /// <summary>Lets templates name the event alone: "ON_COMBAT_HIT" or "START_ROOM".</summary>
    /// <exception cref="FormatException">No input source has that event.</exception>
    public static InputId Parse(string eventName)
    {
        // These sources are only asked for names and hashes, not bound. The first that knows the
        // name wins, so battle events go before simulation events.
        foreach (var inputter in (IInputtable[])[new GameEventInputter(), new SimEventInputter()])
            if (inputter.GetEventNames().Contains(eventName))
                return new(eventName, inputter.GetEventHashCode(eventName), inputter);
        throw new FormatException($"'{eventName}' is neither a battle event of the event bus nor a simulation event");
    }

    public void SetEvent(string name, int eventHashCode, int inputterHashCode) =>
        (eventName, uid) = (name, GenerateUid(inputterHashCode, eventHashCode));

    public override string ToString() => $"[InputId Uid={uid}, eventName={eventName}, inputterType={inputterType}]";
}
