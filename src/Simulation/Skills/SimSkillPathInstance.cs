using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Brask.Simulation;

/// <summary>The paths of one use of a skill. Reading a path turns its points into world positions in place.</summary>
public sealed class SimSkillPathInstance
{
    public SimSkillPathInstance(SimSkillPathData data)
    {
        Data = data;
        string[] paths = data.JSON.Replace("\n", "").Split('/');
        for (int i = 0; i < paths.Length; i++)
            PathDict.Add(i, ParsePath(paths[i]));
    }

    public SimSkillPathData Data { get; }

    /// <summary>The points of each path by its number.</summary>
    public Dictionary<int, List<FIntVector2>> PathDict { get; } = [];

    /// <param name="reg">The caster.</param>
    public bool GetPathList(int index, SimAgentRegisters? reg, [NotNullWhen(true)] out List<FIntVector2>? pathList)
    {
        if (!PathDict.TryGetValue(index, out pathList))
            return false;
        if (reg is not null)
        {
            for (int i = 0; i < pathList.Count; i++)
                pathList[i] = ToWorld(pathList[i], reg);
        }
        return pathList.Count > 0;
    }

    private FIntVector2 ToWorld(FIntVector2 point, SimAgentRegisters reg)
    {
        if (Data.Align)
            point = reg.Facing * point.Y + FIntVector2.RightVector(reg.Facing) * point.X;
        return reg.GetPosition() + point;
    }

    // Points that can't be read are left out.
    private static List<FIntVector2> ParsePath(string text)
    {
        var points = new List<FIntVector2>();
        foreach (string point in text.Split(','))
        {
            if (point.Split(':') is [var x, var y] && TryParse(x, out int xValue) && TryParse(y, out int yValue))
                points.Add(new(xValue, yValue));
        }
        return points;
    }

    private static bool TryParse(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
}
