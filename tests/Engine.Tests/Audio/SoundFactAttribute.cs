namespace Engine.Tests.Audio;

/// <summary>Needs a sound device, if only one that pretends to play.</summary>
public sealed class SoundFactAttribute : FactAttribute
{
    private static readonly bool canPlay = FindDevice();

    public SoundFactAttribute() => Skip = canPlay ? null : "No sound device can be opened here";

    private static bool FindDevice()
    {
        AudioDevice.Open();
        bool found = AudioDevice.IsOpen;
        AudioDevice.Close();
        return found;
    }
}
