using Engine;

namespace ZorvSDK.Core;

// Public types of the package that have no behaviour.

public class BaseZorvObject;

public class AgreementManager;

public class MaintenanceManager : Component;
