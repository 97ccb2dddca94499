namespace Brask.Client.Model;

/// <summary>Updates itself in place from a newer copy. Open screens hold these objects, so they are never replaced.</summary>
public interface iCopyable<in T>
{
    void Copy(T item);
}
