/*
 * Wraps a route's delegate so that a JSON body can supply its arguments. The constructor checks
 * the first parameter and prepares a Parameter for each of the others. Invoke raises Called, binds
 * them all and only then calls the function, so a body that doesn't fit is refused before the
 * handler has changed anything.
 */
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>A route's function. Its first parameter is the call; the others are bound to the body's members by name.</summary>
internal sealed class Handler
{
    private readonly Delegate function;
    private readonly Parameter[] parameters;

    public Handler(Delegate function, Type callType)
    {
        var declared = function.Method.GetParameters();
        // A handler that declares ServerCall also fits where callType is PlayerCall, but not the
        // other way round.
        if (declared.Length == 0 || !declared[0].ParameterType.IsAssignableFrom(callType))
            throw new ArgumentException($"The first parameter of the handler {function.Method.Name} must be a {callType.Name}.");
        var nullability = new NullabilityInfoContext();
        this.function = function;
        parameters = [.. declared.Skip(1).Select(parameter => new Parameter(parameter, nullability.Create(parameter)))];
    }

    /// <summary>What is bound to the body.</summary>
    public IEnumerable<ParameterInfo> Expected => function.Method.GetParameters().Skip(1);

    /// <summary>Gets the body of each request before it is handled.</summary>
    public event Action<JToken?>? Called;

    public object? Invoke(ServerCall call, JToken? body)
    {
        Called?.Invoke(body);
        // Without DoNotWrapExceptions, a Refusal or SlowWork would arrive inside a
        // TargetInvocationException, and the dispatcher's catch clauses would miss it.
        return function.Method.Invoke(
            function.Target, BindingFlags.DoNotWrapExceptions, null, [call, .. parameters.Select(parameter => parameter.Bind(body))], null);
    }

    private sealed class Parameter(ParameterInfo info, NullabilityInfo nullability)
    {
        private readonly string name = Simplify(info.Name!);
        private readonly bool isWholeBody = info.IsDefined(typeof(BodyAttribute));

        public object? Bind(JToken? body)
        {
            // The first matching member wins if the body has both spellings. A body that is no
            // object counts as one without the member.
            var token = isWholeBody ? body : (body as JObject)?.Properties().FirstOrDefault(member => Simplify(member.Name) == name)?.Value;
            if (token is not (null or { Type: JTokenType.Null }))
                return Convert(token);
            // A missing member and an explicit null are treated alike: the declared default comes
            // first, then null if the type allows it.
            if (info.HasDefaultValue)
                return info.DefaultValue;
            return nullability.WriteState == NullabilityState.Nullable ? null : throw Refusal.BadRequest();
        }

        // The wire has "target_id" as well as "targetId".
        private static string Simplify(string name) => name.Replace("_", "").ToLowerInvariant();

        private object? Convert(JToken token)
        {
            var type = info.ParameterType;
            object? value;
            try
            {
                // In a query string, lists and records travel as JSON text.
                if (token.Type == JTokenType.String && type.IsClass && type != typeof(string) && !type.IsInstanceOfType(token))
                    token = RequestReader.ReadTree((string)token!);
                // Comes after the unpacking above, so it checks the tree that is converted and not
                // the text that held it.
                RequestTexts.Check(token);
                value = ServerJson.FromToken(token, type);
            }
            catch (Exception failure) when (failure is JsonException or ArgumentException or FormatException or OverflowException or InvalidCastException)
            {
                throw Refusal.BadRequest();
            }
            return IsAllowed(value) ? value : throw Refusal.BadRequest();
        }

        /// <summary>
        /// Refuses what converts but breaks the declared type: null, an undeclared enum number, or
        /// a null in a list of non-null references. A combination of flags without a name fails
        /// too, such as 3 for EnvelopeParts.
        /// </summary>
        private bool IsAllowed(object? value) => value switch
        {
            null => nullability.WriteState == NullabilityState.Nullable,
            Enum member => Enum.IsDefined(member.GetType(), member),
            IEnumerable<object?> items when nullability.GenericTypeArguments is [{ ReadState: NullabilityState.NotNull }] => !items.Contains(null),
            _ => true,
        };
    }
}
