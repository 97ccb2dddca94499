using System.Numerics;

namespace PKCS1ToPKCS8Application;

public static partial class RSAKeyUtils
{
    /// <summary>The sizes in octets of a key's numbers; -1 where none is prescribed.</summary>
    public sealed class RSAParameterTraits
    {
        public RSAParameterTraits(int modulusLengthInBits)
        {
            int bits = (int)BitOperations.RoundUpToPowerOf2((uint)modulusLengthInBits);
            if (bits is not (512 or 1024 or 2048 or 4096))
                return;
            size_Mod = size_D = bits / 8;
            size_P = size_Q = size_DP = size_DQ = size_InvQ = bits / 16;
        }

        public int size_Mod { get; } = -1;
        public int size_Exp { get; } = -1;
        public int size_D { get; } = -1;
        public int size_P { get; } = -1;
        public int size_Q { get; } = -1;
        public int size_DP { get; } = -1;
        public int size_DQ { get; } = -1;
        public int size_InvQ { get; } = -1;
    }
}
