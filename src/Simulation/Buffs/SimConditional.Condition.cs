namespace Brask.Simulation;

public sealed partial class SimConditional
{
    public enum Op
    {
        Less = 0,
        Greater = 1,
        Equal = 2,
        LEqual = 3,
        GEqual = 4,
    }

    public sealed class Condition(string stat, Op opType, int value)
    {
        public string stat = stat;
        public Op opType = opType;
        public int value = value;

        public bool Evaluate(SimAgent agent) => throw new NotImplementedException();

        public bool Evaluate(int current) => Evaluate(current, value, opType);

        public static bool Evaluate(int value, int target, Op op) => throw new NotImplementedException();

        public int GetValue(SimAgent agent, out bool isValid) => throw new NotImplementedException();
    }
}
