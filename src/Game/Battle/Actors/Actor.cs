using Engine;

namespace Brask.Gameplay.Combat;

public class Actor : Component;
