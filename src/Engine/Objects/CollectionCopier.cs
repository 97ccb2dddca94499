namespace Engine;

/// <summary>For lists, sets and dictionaries.</summary>
internal sealed class CollectionCopier<TCollection, T> : ValueCopier where TCollection : ICollection<T>, new()
{
    private static readonly bool isPlain = IsPlain(typeof(T));

    public override object Copy(object source, Copier copier)
    {
        var copy = new TCollection();
        copier.Remember(source, copy);
        foreach (var item in (TCollection)source)
            copy.Add(isPlain ? item : copier.Value(item));
        return copy;
    }
}
