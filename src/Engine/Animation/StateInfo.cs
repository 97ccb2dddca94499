namespace Engine;

/// <summary>How far an animator is in one of its states.</summary>
/// <param name="Hash">Of the state's name; 0 while there is no state.</param>
/// <param name="Length">Of one run, in seconds.</param>
/// <param name="Time">In runs: passes 1 after the first.</param>
public readonly record struct StateInfo(int Hash, float Length, float Time)
{
    public bool Is(string name) => Hash == Animator.Hash(name);
}
