namespace Brask.Client.Model;

/// <summary>A server record that can be cached.</summary>
public interface ICacheable
{
    string CacheKey();
}
