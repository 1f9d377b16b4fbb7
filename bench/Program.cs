using Shanmen.Bench;

// A line a figure: name, value, unit, goal. It informs; nothing fails here.
Measure.Print("start.window-to-picture", StartBench.Run);
Measure.Print("frame.crowd", CrowdBench.Run);
Measure.Print("battle", BattleBench.Run);
Measure.Print("skill", SkillBench.Energy);
Measure.Print("stunt", SkillBench.Stunts);
Measure.Print("engine.tweens", TweenBench.Run);
Measure.Print("pool", PoolBench.Run);
Measure.Print("kit", KitBench.Run);
Measure.Print("save", SaveBench.Run);
Measure.Print("sound", SoundBench.Run);
