using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace ZorvSDK.Core;

public sealed partial class ApiManager
{
    private const string CheckOnlySuffix = "_forCheck";

    private readonly OrderedDictionary<string, object?> parameters = [];
    private readonly OrderedDictionary<string, ParameterValidator> validators = [];

    /// <summary>Adds a required parameter under the name of the variable that is passed.</summary>
    public ParameterValidator Param(object? value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        SetParam(name, value, required: true, useOnlyValidator: false);

    [OverloadResolutionPriority(1)]
    public ParameterValidator Param(string key, object? value) => SetParam(key, value, required: true, useOnlyValidator: false);

    /// <summary>Adds an optional parameter. Null passes every check and is sent as JSON null.</summary>
    public ParameterValidator OptParam(object? value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        SetParam(name, value, required: false, useOnlyValidator: false);

    [OverloadResolutionPriority(1)]
    public ParameterValidator OptParam(string key, object? value) => SetParam(key, value, required: false, useOnlyValidator: false);

    /// <summary>Adds a required value that is checked but not sent.</summary>
    public ParameterValidator CheckParam(object? value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        SetParam(name + CheckOnlySuffix, value, required: true, useOnlyValidator: true);

    /// <summary>Adds an optional value that is checked but not sent.</summary>
    public ParameterValidator CheckOptParam(object? value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        SetParam(name + CheckOnlySuffix, value, required: false, useOnlyValidator: true);

    public ParameterValidator SetParam(string key, object? value, bool required, bool useOnlyValidator)
    {
        var validator = new ParameterValidator(value, required);
        validators.Add(key, validator);
        if (!useOnlyValidator)
            parameters.Add(key, value);
        return validator;
    }

    /// <param name="error">Lists every invalid parameter with its first failed check.</param>
    public bool VerifyParams([NotNullWhen(false)] out Exception? error)
    {
        string failures = string.Join(",", validators
            .Where(entry => !entry.Value.IsValid)
            .Select(entry => $" The '{entry.Key.Replace(CheckOnlySuffix, "")}' {entry.Value.ExceptionMessage} "));
        error = failures.Length > 0 ? new ArgumentException($"ArgumentException : {failures}") : null;
        return error is null;
    }

    /// <summary>The parameters under "Params", ending with the callback id. Call it once per request.</summary>
    public string ToAndroid() => SdkJson.Write(new { Params = ToEditor() });

    /// <summary>The parameters under "Params", without the callback id.</summary>
    public string ToJson() => SdkJson.Write(new { Params = parameters });

    /// <summary>The bare parameter object.</summary>
    public string ToOrgJson() => SdkJson.Write(parameters);

    /// <summary>The parameters themselves, with the callback id added.</summary>
    public IDictionary<string, object?> ToEditor()
    {
        parameters.Add(CallbackIdKey, callbackId);
        return parameters;
    }

    public IntPtr ToIOS() => GetIntPtrFrom(ToAndroid());

    public IntPtr GetCallbackIdPtr() => GetIntPtrFrom(callbackId);

    public IntPtr GetIntPtrFrom(string text) =>
        (GetRequestData() ?? throw new InvalidOperationException("The request has already ended")).GetIntPtr(text);
}
