/*
 * Table of feature level requirements with string keys; lookups are inherited.
 */
namespace Brask.Client.Gamedata;

public sealed class FeatureUnlockWrapper : BaseGameData<FeatureUnlockData, string>;
