using ZorvSDK.Core;

namespace ZorvSDK.Tests;

/// <summary>Lets a test answer REST requests without a server.</summary>
public static class UnitTest
{
    private static readonly Dictionary<string, IResponseData> Responses = [];

    /// <summary>While it is set, every request is answered at once with the response for its method and path.</summary>
    public static bool Enabled { get; set; }

    public static void SetExpectResponseData(IResponseData response) =>
        Responses[Key(response.MethodType, response.RequestPath)] = response;

    /// <exception cref="KeyNotFoundException">No response was set for that request.</exception>
    public static IResponseData GetResponseData(HTTPMethodType methodType, string requestPath) => Responses[Key(methodType, requestPath)];

    public static void ResetInitialize() => SdkData.Instance.IsInitialized = false;

    private static string Key(HTTPMethodType methodType, string requestPath) => $"{methodType} {requestPath}";
}
