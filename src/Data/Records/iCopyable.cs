namespace Brask.Client.Model;

/// <summary>Takes over a fresh copy of itself. Open screens hold these objects, so they are never replaced.</summary>
public interface iCopyable<in T>
{
    void Copy(T item);
}
