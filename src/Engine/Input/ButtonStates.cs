namespace Engine;

/// <summary>The held state and this frame's transitions of a set of keys or buttons.</summary>
internal sealed class ButtonStates(int count)
{
    [Flags]
    private enum State : byte
    {
        Held = 1, Pressed = 2, Released = 4, Repeated = 8,
    }

    private readonly State[] states = new State[count];

    // Only the few that changed need resetting each frame.
    private readonly List<int> changed = [];

    public bool IsHeld(int number) => Has(number, State.Held);
    public bool IsPressed(int number) => Has(number, State.Pressed);
    public bool IsReleased(int number) => Has(number, State.Released);
    public bool IsRepeated(int number) => Has(number, State.Repeated);

    /// <summary>Whether it went down or up this frame.</summary>
    public bool HasChanged(int number) => Has(number, State.Pressed) || Has(number, State.Released);

    public void Press(int number) => Change(number, State.Held | State.Pressed);

    public void Release(int number)
    {
        Change(number, State.Released);
        states[number] &= ~State.Held;
    }

    public void Repeat(int number) => Change(number, State.Repeated);

    public void ClearTransitions(int number) => states[number] &= State.Held;

    public void BeginFrame()
    {
        foreach (int number in changed)
            ClearTransitions(number);
        changed.Clear();
    }

    public void Reset()
    {
        Array.Clear(states);
        changed.Clear();
    }

    private bool Has(int number, State state) => (states[number] & state) != 0;

    private void Change(int number, State state)
    {
        states[number] |= state;
        changed.Add(number);
    }
}
