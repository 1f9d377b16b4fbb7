using Shanmen.Engine;

var app = new App(new Content(""));
app.Step(1);
return 0;
