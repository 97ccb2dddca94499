namespace ZorvSDK.Core;

/// <summary>Only <see cref="POST"/> has a method of its own: the platform takes all others as GET.</summary>
public enum HTTPMethodType
{
    GET,
    POST,
    DELETE,
    UPDATE,
}
