namespace ZorvSDK.Base.PaymentV2;

/// <summary>What <see cref="ZorvPaymentV2"/> asks the device, asked at the platform itself.</summary>
public sealed class PaymentV2 : Core.Payment;
