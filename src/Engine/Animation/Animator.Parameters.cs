/*
 * Stores the controller's parameters as floats, with a separate flag for those that have been
 * fired. The public methods turn a name hash into an index with Find and then read or write the
 * two arrays. Transitions test both arrays through IsMet, and the state machine clears the flags
 * that a transition used.
 */
namespace Engine;

// Controller parameters. Unknown names are ignored.
public sealed partial class Animator
{
    /// <summary>
    /// Both arrays are indexed like the graph's parameters. Bools are stored as 0 or 1.
    /// </summary>
    private float[] values = [];
    private bool[] fired = [];

    public bool GetBool(int parameter) => Find(parameter) is >= 0 and int index && IsSet(index);

    public bool GetBool(string parameter) => GetBool(Hash(parameter));

    public void SetBool(int parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void SetBool(string parameter, bool value) => SetBool(Hash(parameter), value);

    /// <summary>
    /// The cast drops the fraction, so 2.7 reads as 2. A fired flag is not seen here or in
    /// GetFloat.
    /// </summary>
    public int GetInt(int parameter) => (int)GetFloat(parameter);

    public int GetInt(string parameter) => GetInt(Hash(parameter));

    public void SetInt(int parameter, int value) => Set(parameter, value);

    public void SetInt(string parameter, int value) => SetInt(Hash(parameter), value);

    public float GetFloat(int parameter) => ValueAt(Find(parameter), 0);

    public float GetFloat(string parameter) => GetFloat(Hash(parameter));

    public void SetFloat(int parameter, float value) => Set(parameter, value);

    public void SetFloat(string parameter, float value) => SetFloat(Hash(parameter), value);

    /// <summary>Stays set until a transition uses it or it is reset. A bool can be fired too: it is true for one transition.</summary>
    public void SetTrigger(int parameter) => Fire(parameter, true);

    public void SetTrigger(string parameter) => SetTrigger(Hash(parameter));

    /// <summary>
    /// Clears only the flag: a bool that was set to true with SetBool stays true.
    /// </summary>
    public void ResetTrigger(int parameter) => Fire(parameter, false);

    public void ResetTrigger(string parameter) => ResetTrigger(Hash(parameter));

    /// <summary>The value of the parameter at that index, or the fallback for index -1.</summary>
    internal float ValueAt(int index, float fallback) => index < 0 ? fallback : values[index];

    /// <summary>
    /// Gives -1 without a controller, so getters return defaults and setters do nothing.
    /// </summary>
    private int Find(int parameter) => controller?.Graph.FindParameter(parameter) ?? -1;

    private bool IsSet(int index) => fired[index] || values[index] != 0;

    private void Set(int parameter, float value)
    {
        if (Find(parameter) is >= 0 and int index)
            values[index] = value;
    }

    private void Fire(int parameter, bool value)
    {
        if (Find(parameter) is >= 0 and int index)
            fired[index] = value;
    }

    /// <summary>
    /// A fired parameter is tested as 1 whatever its stored value, so a trigger with value 0 passes
    /// as 1 until its flag is cleared.
    /// </summary>
    private bool IsMet(TransitionCondition condition) =>
        condition.IsMet(fired[condition.Parameter] ? 1 : values[condition.Parameter]);

    /// <summary>
    /// Runs when a controller with another graph is set, since the old indexes no longer apply.
    /// Overrides of the same graph keep their values.
    /// </summary>
    private void ResetParameters()
    {
        var parameters = controller?.Graph.Parameters ?? [];
        values = new float[parameters.Length];
        fired = new bool[parameters.Length];
        for (int i = 0; i < values.Length; i++)
            values[i] = parameters[i].Start;
    }
}
