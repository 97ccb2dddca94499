/*
 * Carries a call from its parameters to its answer. The constructor registers the request, the
 * caller then adds parameters and sets one of the procedures, and CallProcedure checks and runs
 * it. A request with a callback whose Procedure has returned waits in the static registry for
 * ExecuteCallback to find it by id; synchronous calls and failures take it out at once. The same
 * callback id links the registry entry, the sent parameters and the answer.
 */
namespace ZorvSDK.Core;

/// <summary>
/// One SDK call. It checks its parameters, runs its procedure and stays registered under its callback id until it is
/// answered. No failure is thrown to the caller: each becomes a failed <see cref="Reply"/>. Main thread only.
/// </summary>
public sealed partial class ApiManager
{
    public const string CallbackIdKey = "_callbackId";
    public const string CallbackParamName = "callback";

    private const string NotInitializedMessage =
        "NotInitializedException: ZorvMobileSdk is not initialized. The 'ZorvMobileSdk:Initialize()' method run first.";

    private readonly string callbackId = Guid.NewGuid().ToString();
    private readonly string sceneObjectName;
    private readonly string callbackName;
    private readonly ErrorDomain errorDomain;

    public ApiManager(ZorvCallback? callback, Type replyType, ErrorDomain domain, ISdkSingleton facade)
        : this(callback, replyType, domain, facade.SceneObjectName, facade.CallbackName)
    {
    }

    public ApiManager(ZorvCallback? callback, Type replyType, ErrorDomain domain, string sceneObjectName, string callbackName)
    {
        errorDomain = domain;
        this.sceneObjectName = sceneObjectName;
        this.callbackName = callbackName;
        // Registration comes before the procedure runs, because the procedure may need the entry
        // for its pointers and an answer is matched against it. Without a callback no reply class
        // is kept, so ExecuteCallback drops an answer to it.
        apiRequestDict.Add(callbackId, new RequestData(callback, callback is null ? null : IHttpReply.For(replyType), domain));
    }

    public ProcedureExpression? Procedure { get; set; }

    public ReturnObjectProcedureExpression<bool>? ReturnBoolProcedure { get; set; }

    public ReturnObjectProcedureExpression<object?>? ReturnObjectProcedure { get; set; }

    public CallbackEvent? ActionBeforeInvokingCallback { get; set; }

    public string GetCallbackId() => callbackId;

    public bool CallProcedure(bool needsSdkInitialized) => CallProcedure<object>(needsSdkInitialized, out _);

    /// <param name="returnValue">The result of <see cref="ReturnObjectProcedure"/>; null if the call failed.</param>
    /// <returns>False if the call failed, or if <see cref="ReturnBoolProcedure"/> returned false.</returns>
    public bool CallProcedure<TResult>(bool needsSdkInitialized, out ReturnValue<TResult>? returnValue)
    {
        returnValue = null;
        // Initialization is checked before the parameters, so a call that fails both reports
        // ERR_NOT_INITIALIZED.
        if (needsSdkInitialized && !SdkData.Instance.IsInitialized)
            return Fail(ErrorCode.ERR_NOT_INITIALIZED, new InvalidOperationException(NotInitializedMessage));
        if (!VerifyParams(out var invalid))
            return Fail(ErrorCode.ERR_INVALID_PARAMETER, invalid);

        // Also covers the cast of the returned object to TResult, so a result of the wrong type
        // ends as a failed call.
        try
        {
            return RunProcedure(out returnValue);
        }
        catch (Exception error)
        {
            Utils.DebugLog(error.Message);
            Utils.DebugLog($"{error.StackTrace}");
            return Fail(CodeOf(error), error);
        }
    }

    /// <summary>
    /// Only the first procedure that is set runs, in the order Procedure, ReturnBoolProcedure,
    /// ReturnObjectProcedure. With none set it returns true and leaves the request registered.
    /// </summary>
    private bool RunProcedure<TResult>(out ReturnValue<TResult>? returnValue)
    {
        returnValue = null;
        // Copied just before the run, as the registry entry and not this object is what answers
        // later. If the entry is already gone, nothing is assigned.
        GetRequestData()?.ActionBeforeInvokingCallback = ActionBeforeInvokingCallback;
        bool result = true;

        if (Procedure != null)
        {
            Procedure(sceneObjectName, callbackName);
            // An answer is still to come, so the entry must stay. If the procedure has already
            // answered by itself, the entry is gone and the removal below does nothing.
            if (GetRequestData() is { ExistCallback: true })
                return true;
        }
        else if (ReturnBoolProcedure != null)
            result = ReturnBoolProcedure(sceneObjectName, callbackName);
        else if (ReturnObjectProcedure != null)
            returnValue = new ReturnValue<TResult>((TResult?)ReturnObjectProcedure(sceneObjectName, callbackName));
        else
            return true;

        // No answer is awaited here: the entry is dropped without invoking a callback, which also
        // releases its pointers.
        Remove(callbackId);
        return result;
    }

    private bool Fail(ErrorCode code, Exception error)
    {
        // With a callback the error arrives there as a failed reply; without one, or if the
        // request was already answered, it is only logged.
        ExcuteException(callbackId, code, error, isThrowException: false);
        return false;
    }

    /// <summary>
    /// The exception's type alone picks the code; a type not listed, such as InvalidCastException,
    /// gives ERR_UNKNOWN.
    /// </summary>
    internal static ErrorCode CodeOf(Exception error) => error switch
    {
        NotSetServerUrlException => ErrorCode.ERR_NOT_SET_SERVER_URL,
        InvalidLoginException => ErrorCode.ERR_INVALID_SESSION,
        InvalidParameterException => ErrorCode.ERR_INVALID_PARAMETER,
        _ => ErrorCode.ERR_UNKNOWN,
    };

    /// <summary>The result of a synchronous call.</summary>
    public sealed record ReturnValue<TResult>(TResult? Value);
}
