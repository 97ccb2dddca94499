namespace Brask.Sarvik.Sample;

/// <param name="On">Who was struck.</param>
/// <param name="IsStrong">The last of a combination.</param>
public readonly record struct SampleBlow(SampleFighter On, int Amount, bool IsStrong);
