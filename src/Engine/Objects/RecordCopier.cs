using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>For records and structures that hold references.</summary>
internal sealed class RecordCopier(FieldInfo[] fields) : ValueCopier
{
    public override object Copy(object source, Copier copier)
    {
        object copy = RuntimeHelpers.GetUninitializedObject(source.GetType());
        if (!source.GetType().IsValueType)
            copier.Remember(source, copy);
        foreach (var field in fields)
            field.SetValue(copy, copier.CopyValue(field.GetValue(source)));
        return copy;
    }
}
