using ZorvSDK.Core;

namespace ZorvSDK.Google;

/// <summary>Starts the device SDK's Google module.</summary>
public sealed class ZorvGoogleSdk : SdkSingleton<ZorvGoogleSdk>
{
    private static readonly ParameterValidatorCondition IsEmail = new(value => value is "email", "Invaild argument (readPermissions 'email')");

    public bool Initialize() =>
        Execute(Request(ErrorDomain.GOOGLE_INITIALIZE), () => CallJavaMethod("initialize"), needsSdkInitialized: false);

    /// <param name="readPermissions">The first, if there is one, must be "email".</param>
    public bool Initialize(string?[]? readPermissions)
    {
        var request = Request(ErrorDomain.GOOGLE_INITIALIZE);
        request.CheckParam(readPermissions);
        if (readPermissions is [var firstArg, ..])
            request.CheckParam(firstArg).Condition(IsEmail);
        return Execute(request, () => CallJavaMethod("initialize", SdkJson.Write(readPermissions)), needsSdkInitialized: false);
    }

    /// <summary>A failure of the call is thrown.</summary>
    public void SetGooglePlayEnabled(bool enable) => CallJavaMethod("setGooglePlayEnabled", enable);
}
