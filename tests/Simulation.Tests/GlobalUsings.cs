global using Brask.Pellam.Sim;
global using Brask.Simulation;
global using Brask.Simulation.Dungeon;
global using AITypes = Brask.Simulation.SimMercAgentRegisters.AITypes;
