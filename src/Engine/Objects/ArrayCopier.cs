/*
 * Clones an array, then replaces its elements with the copier's values unless their type is plain.
 */
namespace Engine;

internal sealed class ArrayCopier<T> : ValueCopier
{
    private static readonly bool isPlain = IsPlain(typeof(T));

    public override object Copy(object source, Copier copier)
    {
        var copy = (T[])((T[])source).Clone();
        // Registered before the elements are visited, as they may refer back to this array.
        copier.Remember(source, copy);
        if (!isPlain)
            for (int i = 0; i < copy.Length; i++)
                copy[i] = copier.Value(copy[i]);
        return copy;
    }
}
