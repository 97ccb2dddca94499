using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

/// <summary>Starts the device SDK's Facebook module.</summary>
public sealed class ZorvFacebookSdk : SdkSingleton<ZorvFacebookSdk>
{
    public bool Initialize() =>
        Execute(Request(ErrorDomain.FACEBOOK_INITIALIZE), () => CallJavaMethod("initialize"), needsSdkInitialized: false);

    public bool Initialize(string?[]? readPermissions)
    {
        var request = Request(ErrorDomain.FACEBOOK_INITIALIZE);
        request.CheckParam(readPermissions);
        if (readPermissions is [var firstArg, ..])
            request.CheckParam(firstArg);
        return Execute(request, () => CallJavaMethod("initialize", SdkJson.Write(readPermissions)), needsSdkInitialized: false);
    }
}
