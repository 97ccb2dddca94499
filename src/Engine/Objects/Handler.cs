using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>A method that templates, clips and messages call by name.</summary>
internal sealed class Handler
{
    private readonly MethodInvoker invoker;

    public Handler(MethodInfo method)
    {
        Method = method;
        Parameter = method.GetParameters().FirstOrDefault()?.ParameterType;
        invoker = MethodInvoker.Create(method);
    }

    public MethodInfo Method { get; }

    /// <summary>Null if the method has no parameter.</summary>
    public Type? Parameter { get; }

    /// <summary>Invokes the method. An exception is logged with the object and class.</summary>
    public void Call(Component target, object? argument)
    {
        try
        {
            object? result = Parameter is null ? invoker.Invoke(target) : invoker.Invoke(target, ConvertArgument(argument, Parameter));
            if (result is Task task)
                _ = Watch(target, task);
        }
        catch (Exception error)
        {
            Report(target, error);
        }
    }

    // Clip events and posted messages pass strings or numbers, which are converted to the parameter's type.
    private static object? ConvertArgument(object? argument, Type parameter)
    {
        if (argument is not IConvertible || parameter.IsInstanceOfType(argument))
            return argument;
        return parameter.IsEnum
            ? Enum.Parse(parameter, argument.ToString()!)
            : Convert.ChangeType(argument, parameter, CultureInfo.InvariantCulture);
    }

    private async Task Watch(Component target, Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Report(target, error);
        }
    }

    private void Report(Component target, Exception error) =>
        Log.Error($"{target}: {Method.Name} failed", error);
}
