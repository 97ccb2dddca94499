using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The publisher's telemetry. The setters give the context that the device SDK attaches to every later log.</summary>
public sealed partial class ZorvLogger : SdkSingleton<ZorvLogger>
{
    public void SetUserId(string userId) => SetText(ErrorDomain.ZORVLOGGER_SET_USER_ID, "setUserId", nameof(userId), userId);

    public void SetReferrer(string referrer) => SetText(ErrorDomain.ZORVLOGGER_SET_REFERRER, "setReferrer", nameof(referrer), referrer);

    public void SetStore(string store) => SetText(ErrorDomain.ZORVLOGGER_SET_STORE, "setStore", nameof(store), store);

    public void SetUserLevel(int userLevel) =>
        Execute(Request(ErrorDomain.ZORVLOGGER_SET_USER_LEVEL), () => CallJavaMethod("setUserLevel", userLevel));

    public void SetUserGroup(string userGroup1, string? userGroup2)
    {
        var request = Request(ErrorDomain.ZORVLOGGER_SET_USER_GROUP);
        request.Param(userGroup1).NotEmptyString();
        request.OptParam(userGroup2).NotEmptyString();
        Execute(request, () => CallJavaMethod("setUserGroup", userGroup1, userGroup2));
    }

    public void SetAbInfo(Dictionary<string, string> abInfo)
    {
        var request = Request(ErrorDomain.ZORVLOGGER_SET_AB_INFO);
        request.Param(abInfo).NotEmptyCollection();
        Execute(request, () => CallJavaMethod("setAbInfo", request.ToJson()));
    }

    public bool SetConfiguration(Dictionary<string, object> parameters)
    {
        var request = Request(ErrorDomain.ZORVLOGGER_SET_CONFIGURATION);
        request.Param(parameters);
        return QueryBool(request, () => CallJavaMethod<bool>("setConfiguration", request.ToAndroid()), needsSdkInitialized: false);
    }

    private void SetText(ErrorDomain domain, string method, string key, string value)
    {
        var request = Request(domain);
        request.Param(key, value).NotEmptyString();
        Execute(request, () => CallJavaMethod(method, value));
    }
}
