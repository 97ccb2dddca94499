/*
 * Describes a callback that takes one StsMessage and returns nothing.
 */
namespace ZorvSDK.Sts;

public delegate void ZorvStsMessageHandler(StsMessage message);
