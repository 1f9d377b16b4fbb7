using Shanmen.Engine;

var app = new App();
app.Step(1);
return 0;
