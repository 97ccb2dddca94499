namespace Brask.Client.Model;

/// <summary>Something that is kept for a while after the server sent it.</summary>
public interface ICacheable
{
    string CacheKey();
}
