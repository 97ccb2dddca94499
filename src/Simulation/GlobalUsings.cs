// Folder Dungeon: Brask.Simulation.Dungeon. Folder BehaviourTrees: Brask.Simulation.BehaviourTrees.
// Driver and hash interfaces: Brask.Pellam.Sim. All other folders: Brask.Simulation.
global using Brask.Pellam.Sim;
global using Brask.Simulation;
global using Brask.Simulation.BehaviourTrees;
global using Brask.Simulation.Dungeon;
global using Newtonsoft.Json;
