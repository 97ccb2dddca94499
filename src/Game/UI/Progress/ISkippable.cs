namespace Brask.Sarvik.UI;

/// <summary>An animation that can be skipped.</summary>
public interface ISkippable
{
    string SkipId { get; }

    bool IsPlaying();

    void Skip();
}
