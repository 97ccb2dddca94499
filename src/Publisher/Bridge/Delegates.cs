namespace ZorvSDK.Core;

/// <summary>Receives the outcome of an SDK call, exactly once.</summary>
public delegate void ZorvCallback(Reply reply);

/// <summary>The body of an asynchronous call: it builds the arguments and calls the device class.</summary>
public delegate void ProcedureExpression(string sceneObjectName, string callbackName);

/// <summary>The body of a synchronous call.</summary>
public delegate T ReturnObjectProcedureExpression<out T>(string sceneObjectName, string callbackName);

/// <summary>Runs just before a request's callback.</summary>
public delegate void CallbackEvent();

/// <summary>Tests a parameter's value.</summary>
public delegate bool ConditionalExpression(object value);
