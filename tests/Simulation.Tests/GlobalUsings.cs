global using Brask.Pellam.Sim;
global using Brask.Simulation;
global using Brask.Simulation.BehaviourTrees;
global using Brask.Simulation.Dungeon;
global using Brask.Simulation.Samples;
global using Brask.Tests.Fixtures;
global using AITypes = Brask.Simulation.SimMercAgentRegisters.AITypes;
global using TargetingStyles = Brask.Simulation.SimMercAgentRegisters.TargetingStyles;
