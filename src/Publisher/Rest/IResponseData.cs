using ZorvSDK.Core;

namespace ZorvSDK.Tests;

/// <summary>A prepared answer for one REST request.</summary>
public interface IResponseData
{
    HTTPMethodType MethodType { get; }

    string RequestPath { get; }

    bool IsSucceed { get; }

    string Data { get; }
}
