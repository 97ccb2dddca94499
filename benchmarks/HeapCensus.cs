using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brask.Benchmarks;

/// <summary>
/// Measures what the game's static fields keep alive, by the way that leads to it. So it sees every kind of leak: objects,
/// textures, listeners, tasks, pools and grown collections alike, but not the buffers that the runtime pools for itself.
/// </summary>
internal sealed class HeapCensus
{
    private const BindingFlags Members = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> fieldsOfType = [];

    /// <summary>A step leads from its owner's way, or from a static field, to objects of a type. Its number is its place in <see cref="steps"/>.</summary>
    private static readonly Dictionary<(int Owner, string Field, Type Type), int> numbers = [];
    private static readonly List<(int Owner, string Field, Type Type)> steps = [];

    private readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    private readonly Queue<(object Item, int Way)> unread = [];
    private readonly Dictionary<int, long> sizes = [];

    private HeapCensus()
    {
        foreach (var type in AppDomain.CurrentDomain.GetAssemblies().Where(IsOfGame).SelectMany(assembly => assembly.GetTypes()))
            ReadStatics(type);
        while (unread.TryDequeue(out var next))
            ReadMembers(next.Item, next.Way);
        seen.Clear();
        seen.TrimExcess();
        unread.TrimExcess();
    }

    public long Bytes => sizes.Values.Sum();

    public static HeapCensus Take() => new();

    /// <param name="min">In bytes, each time.</param>
    /// <returns>The ways on which there was more each time, the largest growth first. What hangs on them isn't listed.</returns>
    public static IEnumerable<string> FindGrowth(HeapCensus first, HeapCensus second, HeapCensus third, long min)
    {
        return Enumerable.Range(0, steps.Count).Where(way => Growth(way) >= min && (steps[way].Owner < 0 || Growth(steps[way].Owner) < min))
            .OrderByDescending(Growth).Select(way => $"{Growth(way)} bytes {Describe(way)}");

        long Growth(int way) => Math.Min(
            third.sizes.GetValueOrDefault(way) - second.sizes.GetValueOrDefault(way), second.sizes.GetValueOrDefault(way) - first.sizes.GetValueOrDefault(way));
    }

    private static string Describe(int way)
    {
        var path = new List<string>();
        for (int at = way; at >= 0; at = steps[at].Owner)
            path.Add($"{steps[at].Type.Name} in {steps[at].Field}");
        return string.Join(" < ", path);
    }

    private static bool IsOfGame(Assembly assembly) =>
        assembly != typeof(HeapCensus).Assembly && assembly.GetReferencedAssemblies().Append(assembly.GetName()).Any(name => name.Name == "Foundation");

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fieldsOfType.TryGetValue(type, out var known))
            return known;
        List<FieldInfo> fields = [];
        for (var part = type; part != null && part != typeof(object); part = part.BaseType)
            fields.AddRange(part.GetFields(BindingFlags.Instance | Members).Where(field => CanHold(field.FieldType)));
        return fieldsOfType[type] = [.. fields];
    }

    private static bool CanHold(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !type.IsPointer && !type.IsFunctionPointer && !type.IsByRefLike
        && (!type.IsValueType || FieldsOf(type).Length > 0);

    /// <summary>The runtime's method table begins with the size of an item in an array or string, and that of the object without items.</summary>
    private static long SizeOf(object value)
    {
        nint table = value.GetType().TypeHandle.Value;
        int items = value switch { string text => text.Length, Array array => array.Length, _ => 0 };
        return Marshal.ReadInt32(table, sizeof(int)) + (items == 0 ? 0 : (ushort)Marshal.ReadInt16(table) * (long)items);
    }

    private void ReadStatics(Type type)
    {
        if (type.ContainsGenericParameters || type.IsDefined(typeof(CompilerGeneratedAttribute)))
            return;
        foreach (var field in type.GetFields(BindingFlags.Static | Members).Where(field => !field.IsLiteral && CanHold(field.FieldType)))
            Add(field.GetValue(null), -1, $"{type.Name}.{field.Name}");
    }

    private void Add(object? value, int owner, string field)
    {
        // The server's buffers lie in the same process.
        if (value is null or MemberInfo or Assembly or Module || value.GetType().Namespace?.StartsWith("Microsoft", StringComparison.Ordinal) == true)
            return;
        if (value.GetType().IsValueType)
        {
            ReadMembers(value, owner);
            return;
        }
        if (!seen.Add(value))
            return;
        var step = (owner, field, value.GetType());
        if (!numbers.TryGetValue(step, out int way))
        {
            numbers[step] = way = steps.Count;
            steps.Add(step);
        }
        sizes[way] = sizes.GetValueOrDefault(way) + SizeOf(value);
        if (value is not string)
            unread.Enqueue((value, way));
    }

    private void ReadMembers(object value, int way)
    {
        if (value is Array array)
        {
            if (CanHold(array.GetType().GetElementType()!))
                foreach (object? item in array)
                    Add(item, way, "[]");
            return;
        }
        foreach (var field in FieldsOf(value.GetType()))
            Add(field.GetValue(value), way, field.Name);
    }
}
