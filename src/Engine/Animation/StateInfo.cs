namespace Engine;

/// <summary>An animator's progress in a state.</summary>
/// <param name="Hash">The hash of the state's name, or 0 if there is no state.</param>
/// <param name="Length">The length of one play, in seconds.</param>
/// <param name="Time">The normalized time. It exceeds 1 after the first play.</param>
public readonly record struct StateInfo(int Hash, float Length, float Time)
{
    public bool Is(string name) => Hash == Animator.Hash(name);
}
