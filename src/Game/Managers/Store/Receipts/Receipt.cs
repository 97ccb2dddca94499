/// <summary>A device store's proof of a purchase.</summary>
public abstract class Receipt;
