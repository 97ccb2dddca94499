using Engine;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>
/// The arguments of one call to the device. Those of an asynchronous call begin with scene object, callback method and
/// callback id, which the parameters' JSON may follow.
/// </summary>
internal sealed class DeviceCall(object?[] args)
{
    // The campaign logs give their id last.
    private string CallbackId => Text(2).StartsWith('{') ? Text(3) : Text(2);

    private JObject Params => field ??= SdkJson.ParseObject(Text(3)).Require("Params").AsObject();

    public string Text(int index) => (string?)args[index] ?? "";

    public JToken Param(string key) => Params.Require(key);

    public AuthProviderCode ProviderParam(string key) => Enum.Parse<AuthProviderCode>(Param(key).AsText(), ignoreCase: true);

    public void Succeed(object data) => Post(new { result = true, data, _callbackId = CallbackId });

    public void Fail(ErrorDomain domain, int code, string message) =>
        Post(new { result = false, error = new { domain, code, message }, _callbackId = CallbackId });

    // The message arrives later, never inside the call.
    private void Post(object answer) => Scenes.Post(Text(0), Text(1), SdkJson.Write(answer));
}
