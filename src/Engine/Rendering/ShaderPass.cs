namespace Engine;

/// <summary>One way in which a shader draws a mesh; several run after one another.</summary>
internal sealed class ShaderPass
{
    private PassProgram? program;
    private int programContext;
    private bool isBroken;

    public required string Name { get; init; }
    public required string Vertex { get; init; }
    public required string Fragment { get; init; }
    public required ShaderInput[] Inputs { get; init; }

    /// <summary>It only runs while none of these keywords or values is 0.</summary>
    public UniformName[] When { get; init; } = [];

    /// <summary>It only runs while one of these keywords or values isn't 0, if any are named.</summary>
    public UniformName[] Any { get; init; } = [];

    /// <summary>It only runs while all of these keywords or values are 0.</summary>
    public UniformName[] Unless { get; init; } = [];

    public Culling Culling { get; init; }

    /// <summary>Null covers what is there completely.</summary>
    public BlendMode? Blend { get; init; }

    public DepthMode Depth { get; init; }

    /// <summary>Compiled when it is first needed; null when the driver refused it, which is logged once.</summary>
    public PassProgram? FindProgram()
    {
        if ((program is not null && programContext == GameWindow.ContextNumber) || isBroken)
            return program;
        (program, programContext) = (null, GameWindow.ContextNumber);
        try
        {
            return program = new(new(Name, Vertex, Fragment), Inputs);
        }
        catch (InvalidDataException error)
        {
            isBroken = true;
            Log.Error("What it would draw stays invisible", error);
            return null;
        }
    }
}
