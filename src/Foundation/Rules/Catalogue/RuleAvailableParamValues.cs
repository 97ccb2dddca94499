/*
 * Pairs display names with values for one parameter; the values are kept as plain objects and
 * converted to the requested type only when they are read.
 */
using System.Globalization;

namespace Brask.Pellam.RuleTrees;

/// <summary>One rule parameter and the values that it can take.</summary>
public sealed class RuleAvailableParamValues
{
    public string name = "";
    public FieldType fieldType;
    public Type? type;
    public List<KeyValue> values = [];

    public bool IsPrimitive => fieldType is FieldType.Int or FieldType.String or FieldType.Bool;

    /// <summary>
    /// Pairs are made by position, and Zip stops at the shorter sequence: three keys with two
    /// values give two entries.
    /// </summary>
    public void SetValues<T>(IEnumerable<string> keys, IEnumerable<T> allowed) where T : notnull =>
        values = [.. keys.Zip(allowed, static (key, value) => new KeyValue(key, value))];

    public List<string> GetKeys() => values.ConvertAll(static entry => entry.key);

    public List<T> GetValues<T>() => values.ConvertAll(static entry => entry.As<T>());

    /// <param name="key">The value's display name.</param>
    public readonly record struct KeyValue(string key, object value)
    {
        public int GetInt() => As<int>();

        public string GetString() => As<string>();

        public bool GetBool() => As<bool>();

        /// <summary>
        /// An int 2 read as a string gives "2"; text that is no number throws when it is read as an
        /// int.
        /// </summary>
        internal T As<T>() => (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
    }
}
