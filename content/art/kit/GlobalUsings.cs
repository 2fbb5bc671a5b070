global using static System.Math;
global using static Hexhold.Art.Brushes;
global using static Hexhold.Art.Jitter;
global using static Hexhold.Art.Palette;
global using static Hexhold.Art.Shapes;
global using static Hexhold.Art.Tones;
