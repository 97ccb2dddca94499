/*
 * Turns attribute text into a value of a requested type. Read tries one kind of type after
 * another, and the first that fits decides, so the order of its checks is part of the behaviour.
 * Nullable types and list entries go back through Read with their inner type. The scope supplies
 * the objects and the file against which names and asset ids are resolved. Numbers use the
 * invariant culture, so a file reads the same on every machine.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>Parses template values. Invalid text throws a <see cref="FormatException"/> that says what is expected.</summary>
internal static partial class Values
{
    /// <summary>
    /// Looked up by exact type. Entries with several numbers leave the count check to Numbers, so
    /// "1 2" for a Vector3 throws before a vector is made.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object>> readers = new()
    {
        [typeof(string)] = text => text,
        [typeof(bool)] = text => Bool(text),
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double value) ? value : throw InvalidValue(text, "a number"),
        [typeof(int)] = text => Int<int>(text),
        [typeof(uint)] = text => Int<uint>(text),
        [typeof(long)] = text => Int<long>(text),
        [typeof(short)] = text => Int<short>(text),
        [typeof(byte)] = text => Int<byte>(text),
        [typeof(Vector2)] = text => ToVector2(Numbers(text, 2)),
        [typeof(Vector3)] = text => ToVector3(Numbers(text, 3)),
        [typeof(Vector4)] = text => Numbers(text, 4) is var n ? new Vector4(n[0], n[1], n[2], n[3]) : default,
        [typeof(Quaternion)] = text => Angles.FromEuler(ToVector3(Numbers(text, 3))),
        [typeof(Insets)] = text => ToInsets(text),
        [typeof(PixelRect)] = text => Array.ConvertAll(Words(text), Int<int>) is [var x, var y, var width, var height]
            ? new PixelRect(x, y, width, height)
            : throw InvalidValue(text, "x, y, width and height"),
    };

    public static object? Read(string text, Type type, Scope scope)
    {
        // A nullable type takes the same text as its inner type; the boxed inner value fits the
        // nullable member.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Read(text, inner, scope);
        if (type == typeof(Color))
            return Palette.Read(text);
        if (readers.TryGetValue(type, out var reader))
            return reader(text);
        if (type == typeof(Clip))
            return ReadClip(text, scope.File);
        if (type.IsEnum)
            return ReadEnum(text, type);
        // Comes before the checks for tree objects and assets, so that each entry is resolved by
        // itself.
        if (ItemType(type) is { } item)
            return ReadList(text, type, item, scope);
        if (ParseMethod(type) is { } parse)
            return Parse(text, parse);
        // Text for a tree type is the name of an object in scope, unless it ends in the template
        // extension: then it falls through and is loaded as an asset. Empty text means null.
        if (FieldCandidates.IsInTree(type) && !text.EndsWith(AssetId.TemplateExtension, StringComparison.OrdinalIgnoreCase))
            return text.Length == 0 ? null : FieldCandidates.Get(scope.Get(text), type);
        if (IsAsset(type))
            return text.Length == 0 ? null : ReadAsset(text, type, scope.File);
        throw new FormatException($"A {type.Name} can't be written in one line: give it an element of its own inside With or Data");
    }

    /// <summary>Whether a value of that type fits into an attribute.</summary>
    public static bool IsOneLine(Type type) =>
        Nullable.GetUnderlyingType(type) is { } inner ? IsOneLine(inner)
        : type == typeof(Color) || type == typeof(Clip) || readers.ContainsKey(type) || type.IsEnum || ParseMethod(type) is not null || FieldCandidates.IsInTree(type) || IsAsset(type);

    /// <summary>Parses an untyped constant: 'text', true, false, 2 or 0.5. Anything else is a string.</summary>
    public static object Constant(string text) =>
        text is ['\'', .., '\''] ? text[1..^1]
        : bool.TryParse(text, out bool truth) ? truth
        : int.TryParse(text, CultureInfo.InvariantCulture, out int whole) ? whole
        : float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number
        : text;

    /// <summary>
    /// TryParse ignores case and outer spaces, so "True" is accepted, but "1" and "yes" are not.
    /// </summary>
    public static bool Bool(string text) => bool.TryParse(text, out bool value) ? value : throw InvalidValue(text, "true or false");

    /// <summary>
    /// Exponents such as "1e3" are accepted. The finite check turns away "NaN", "Infinity" and
    /// numbers too large for a float, which parse as infinity.
    /// </summary>
    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
            ? value
            : throw InvalidValue(text, "a number");

    /// <summary>
    /// The counts are the allowed lengths, not a range. ToInsets passes 1 and 4, so "1 2" fails
    /// with "'1 2' is not 1 or 4 numbers".
    /// </summary>
    public static float[] Numbers(string text, params int[] counts)
    {
        var parts = Words(text);
        if (!counts.Contains(parts.Length))
            throw InvalidValue(text, $"{string.Join(" or ", counts)} numbers");
        return Array.ConvertAll(parts, Number);
    }

    public static Vector2 ToVector2(float[] numbers) => new(numbers[0], numbers[1]);

    /// <summary>
    /// Needs at least three numbers. A shorter array fails with an index error instead of a
    /// FormatException, so check the length first, as Numbers does.
    /// </summary>
    public static Vector3 ToVector3(float[] numbers) => new(numbers[0], numbers[1], numbers[2]);

    /// <summary>One number for all sides, or left, top, right, bottom.</summary>
    public static Insets ToInsets(string text) =>
        Numbers(text, 1, 4) is { Length: 4 } n ? new(n[0], n[1], n[2], n[3]) : new(Number(text));

    /// <summary>
    /// A null separator splits at any whitespace, and repeated spaces give no empty words. A comma
    /// doesn't separate: "1,2" stays one word, which Number then rejects.
    /// </summary>
    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The item type of a list or array; otherwise null.</summary>
    public static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>A list or array of that type with these entries.</summary>
    public static object MakeList(Type type, Type item, IList entries)
    {
        if (type.IsArray)
        {
            // The array gets the real item type, and CopyTo unboxes entries into it; an entry of
            // another type throws.
            var array = Array.CreateInstance(item, entries.Count);
            entries.CopyTo(array, 0);
            return array;
        }
        // Adding through the non-generic interface works for any item type, with the type checked
        // at each Add.
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? entry in entries)
            list.Add(entry);
        return list;
    }

    private static FormatException InvalidValue(string text, string expected) => new($"'{text}' is not {expected}");

    /// <summary>
    /// Only a leading sign is allowed: " 5", "5.0" and "1,000" fail. So do numbers out of the
    /// type's range, such as "300" for a byte, with the same message.
    /// </summary>
    private static T Int<T>(string text) where T : INumber<T> =>
        T.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : throw InvalidValue(text, "a whole number");

    /// <summary>
    /// Names must match in case, and numbers aren't accepted in their place. Several flags are
    /// combined by OR: with A = 1 and C = 4, "A, C" gives 5.
    /// </summary>
    private static object ReadEnum(string text, Type type)
    {
        var names = Enum.GetNames(type);
        long bits = 0;
        var words = text.Split([' ', ',', '|'], StringSplitOptions.RemoveEmptyEntries);
        // Empty text is an error rather than the zero value, and more than one word needs a Flags
        // enum.
        if (words.Length == 0 || (words.Length > 1 && !type.IsDefined(typeof(FlagsAttribute))))
            throw InvalidValue(text, $"one of {string.Join(", ", names)}");
        foreach (string word in words)
            bits |= names.Contains(word)
                ? Convert.ToInt64(Enum.Parse(type, word), CultureInfo.InvariantCulture)
                : throw new FormatException($"{type.Name} has no '{word}'{Suggestions.HintOrAll(word, names)}");
        return Enum.ToObject(type, bits);
    }

    /// <summary>Entries are separated by spaces, or by ";" if they contain spaces.</summary>
    private static object ReadList(string text, Type type, Type item, Scope scope)
    {
        // One ";" anywhere changes the separator for the whole text. "1 2 3; 4 5 6" gives two
        // Vector3, and a single one needs a closing ";", as in "1 2 3;", since empty parts are
        // dropped. Empty text gives an empty list.
        var parts = text.Contains(';')
            ? text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            : Words(text);
        // All entries are parsed before the list is made, so one bad entry fails the whole value.
        return MakeList(type, item, parts.Select(part => Read(part, item, scope)).ToList());
    }

    /// <summary>
    /// Lets a type define its own text form. A Parse that returns anything but the type itself is
    /// ignored.
    /// </summary>
    private static MethodInfo? ParseMethod(Type type) =>
        type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is { } parse && parse.ReturnType == type
            ? parse
            : null;

    private static object? Parse(string text, MethodInfo parse)
    {
        try
        {
            return parse.Invoke(null, [text]);
        }
        catch (TargetInvocationException e)
        {
            // Reflection wraps whatever Parse throws. Its message is passed on as a
            // FormatException, the type that callers catch in order to report the attribute.
            throw new FormatException(e.InnerException!.Message);
        }
    }
}
