/*
 * Checks one parameter value through chained calls and keeps the message of the first failure. The
 * public checks build a condition, mostly through Check or CheckRange, and verifyCondition runs it
 * and returns the same object for the next call. Callers read IsValid or ExceptionMessage at the
 * end of the chain; a failed check doesn't throw, but a value of an unexpected type can.
 */
using System.Collections;
using System.Globalization;

namespace ZorvSDK.Core;

/// <summary>
/// The chained checks of one request parameter. Each runs at once; the first failure wins, and an optional parameter
/// that is null passes them all.
/// </summary>
public sealed class ParameterValidator
{
    private readonly object? _argument;
    private readonly bool _required;

    public ParameterValidator(object? value, bool required)
    {
        _argument = value;
        _required = required;
        // A required null is recorded before any chained check, so its message is the one that
        // stays.
        NotNull();
    }

    public bool IsValid => ExceptionMessage is null;

    public string? ExceptionMessage { get; private set; }

    /// <summary>
    /// The format completes the sentence, so checks describe what is forbidden: MinLength(3) gives
    /// "argument cannot be smaller than 3".
    /// </summary>
    public static string messageForCanNotBe(string format, params object?[] arguments) =>
        string.Format(CultureInfo.InvariantCulture, "argument cannot be " + format, arguments);

    public bool isByPass() => _required && _argument != null;

    public ParameterValidator NotNull(string? message = null)
    {
        if (_required && _argument is null)
            ExceptionMessage ??= message ?? messageForCanNotBe("null");
        return this;
    }

    public ParameterValidator NotEmptyString() => Check(value => TextOf(value).Length > 0, "empty string");

    /// <summary>
    /// The value must implement the non-generic ICollection, as arrays and List do; anything else
    /// fails like an empty one.
    /// </summary>
    public ParameterValidator NotEmptyCollection() => Check(value => value is ICollection { Count: > 0 }, "empty collection");

    /// <exception cref="ArgumentException">The parameter's value is of another type.</exception>
    public ParameterValidator CanNotBe(object other) => Check(
        value => value.GetType() == other.GetType()
            ? !value.Equals(other)
            : throw new ArgumentException("Types are wrong in CanNotBe() method."),
        "{0}", other);

    /// <summary>
    /// Lengths are those of the value's text, so the number 42 has length 2 and fails MinLength(3).
    /// </summary>
    public ParameterValidator MinLength(int min) => Check(value => TextOf(value).Length >= min, "smaller than {0}", min);

    public ParameterValidator MaxLength(int max) => Check(value => TextOf(value).Length <= max, "bigger than {0}", max);

    /// <summary>
    /// The cast only unboxes: T must be the value's exact type, and a boxed long checked with int
    /// limits throws InvalidCastException.
    /// </summary>
    public ParameterValidator Range<T>(T min, T max) where T : IComparable<T> => CheckRange(value => (T)value, min, max);

    /// <summary>
    /// A value that is no collection counts as -1, which is out of range for a minimum of 0 or
    /// more.
    /// </summary>
    public ParameterValidator CollectionRange(int min, int max) =>
        CheckRange(value => value is ICollection collection ? collection.Count : -1, min, max);

    /// <summary>
    /// The limit itself fails: GreaterThan(0) rejects 0 and accepts 1. The message names the
    /// opposite relation because it follows "cannot be".
    /// </summary>
    public ParameterValidator GreaterThan<T>(T limit) where T : IComparable<T> =>
        Check(value => ((T)value).CompareTo(limit) > 0, "less than or equal {0}", limit);

    public ParameterValidator GreaterThanOrEqual<T>(T limit) where T : IComparable<T> =>
        Check(value => ((T)value).CompareTo(limit) >= 0, "less than {0}", limit);

    public ParameterValidator LessThan<T>(T limit) where T : IComparable<T> =>
        Check(value => ((T)value).CompareTo(limit) < 0, "greater than or equal {0}", limit);

    public ParameterValidator LessThanOrEqual<T>(T limit) where T : IComparable<T> =>
        Check(value => ((T)value).CompareTo(limit) <= 0, "greater than {0}", limit);

    /// <summary>Every item of the collection, or value of the dictionary, must be of exactly one of these types.</summary>
    public ParameterValidator ContainsTypes(params Type[] types) => Condition(new ParameterValidatorCondition(
        value => (value is IDictionary dictionary ? dictionary.Values : value) is IEnumerable items
            && items.Cast<object?>().All(item => types.Contains(item?.GetType())),
        $"argument values are not supported types, supported types are {string.Join(", ", types.Select(type => type.Name))}."));

    public ParameterValidator Condition(ParameterValidatorCondition condition) => verifyCondition(condition);

    /// <summary>Accepts every value: patterns are left to the device SDK.</summary>
    public ParameterValidator Pattern(string pattern) => this;

    /// <summary>
    /// Both ends are allowed: Range(1, 5) accepts 5, while 6 gives "argument cannot be out of range
    /// (1, ..., 5)".
    /// </summary>
    private ParameterValidator CheckRange<T>(Func<object, T> measure, T min, T max) where T : IComparable<T> => Check(
        value => measure(value).CompareTo(min) >= 0 && measure(value).CompareTo(max) <= 0,
        "out of range ({0}, ..., {1})", min, max);

    private ParameterValidator Check(ConditionalExpression passes, string cannotBe, params object?[] arguments) =>
        verifyCondition(new ParameterValidatorCondition(passes, messageForCanNotBe(cannotBe, arguments)));

    private ParameterValidator verifyCondition(ParameterValidatorCondition condition)
    {
        // The expression runs only while no check has failed and the value isn't null, so
        // conditions may use their argument without a null test. Without the IsValid test, a later
        // failure would overwrite the first message.
        if (IsValid && _argument != null && !condition.Expression(_argument))
            ExceptionMessage = condition.ExceptionMessage;
        return this;
    }

    /// <summary>
    /// The invariant culture keeps the length of a number's text the same on every device.
    /// </summary>
    private static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
