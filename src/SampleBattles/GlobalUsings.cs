global using Brask.Pellam.Sim;
global using Brask.Simulation;
global using Brask.Simulation.BehaviourTrees;
global using Brask.Simulation.Dungeon;
global using AgentTypes = Brask.Simulation.SimAgentRegisters.AgentTypes;
global using AITypes = Brask.Simulation.SimMercAgentRegisters.AITypes;
global using FacingTypes = Brask.Simulation.SimMercAgentRegisters.FacingTypes;
global using RangeTypes = Brask.Simulation.SimMercAgentRegisters.RangeTypes;
global using TargetingStyles = Brask.Simulation.SimMercAgentRegisters.TargetingStyles;
